namespace Engine;

/// <summary>A component that can have the keyboard's attention; see <see cref="Keyboard.Focus"/>.</summary>
public interface IKeyboardHandler
{
    void FocusGained();

    /// <summary>Another one has got the focus, or the pointer was pressed elsewhere; comes before what that press does.</summary>
    void FocusLost();

    /// <summary>Keys, finished text and text in composition. Answers whether it has used the event up.</summary>
    bool Take(InputEvent input);
}
