namespace Engine;

/// <summary>Lets the player type a text. By default the first child is seen while it is empty, and the second shows the text.</summary>
public class InputField : Control, IPointerClickHandler
{
    private string text = "";

    /// <summary>Tells each new text, whoever set it.</summary>
    [Fill]
    public EventList<string> Changed { get; } = new();

    /// <summary>Tells the text when the player has finished with it: by Enter, or by going elsewhere.</summary>
    [Fill]
    public EventList<string> Finished { get; } = new();

    /// <summary>
    /// Is asked about every typed character: with the text so far, the place, and the character; answers the one to insert, or '\0' for none.
    /// Of several, the last one added decides.
    /// </summary>
    public Func<string, int, char, char>? Validator { get; set; }

    [Fill]
    public string Text
    {
        get => text;
        set => text = value;
    }

    [Fill]
    public Label? Label { get; set; }

    [Fill]
    public Graphic? Placeholder { get; set; }

    /// <summary>0 for any length.</summary>
    [Fill]
    public int CharacterLimit { get; set; }

    [Fill]
    public bool IsMultiLine { get; set; }

    public bool IsFocused => false;

    /// <summary>Starts typing, as a click on the field does.</summary>
    public void Focus()
    {
    }

    public virtual void PointerClick(PointerEvent pointer)
    {
    }
}
