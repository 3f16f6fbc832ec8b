namespace Engine;

/// <summary>The text that can be passed between programs; kept inside the game where there is no window.</summary>
public static class Clipboard
{
    private static string own = "";

    /// <summary>Reads and writes the window system's clipboard, once there is one.</summary>
    public static (Func<string> Read, Action<string> Write) System { get; set; } = (() => own, text => own = text);

    public static string Text
    {
        get => System.Read();
        set => System.Write(value);
    }
}
