using Engine;

/// <summary>The system's clipboard, for text.</summary>
public sealed class EditorBoard
{
    public void SetText(string text) => Clipboard.Text = text;

    public string GetText() => Clipboard.Text;
}
