namespace Engine;

/// <summary>Knows which keys are down and which component the keyboard speaks to.</summary>
public sealed class Keyboard(Stage stage)
{
    private readonly Stage stage = stage;

    /// <summary>The component that gets all keys and texts; the window takes texts only while there is one.</summary>
    public IKeyboardHandler? Focus { get; set; }

    /// <summary>Whether a key went down in this frame and nobody has used it up.</summary>
    public bool WasPressed(Key key) => false;

    public bool IsDown(Key key) => false;
}
