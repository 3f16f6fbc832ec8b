/*
 * Opens the window and fits it out: Run hands the window to the play callback, which passes it to
 * Connect with its stage before the first frame.
 */
using Engine;

namespace Desktop;

/// <summary>The window's looks.</summary>
internal static class GameWindow
{
    private static readonly Color sides = new(0.04f, 0.06f, 0.1f);

    /// <exception cref="InvalidOperationException">No window can be opened.</exception>
    public static void Run(Action<Window> play) => Window.Run("Ninefold", 720, 1280, play);

    public static void Connect(Window window, Stage stage)
    {
        window.WarmUp();
        window.Connect(stage);
        window.KeepShape(sides);
        if (Read("icon.png") is { } icon)
            window.SetIcon(icon);
        if (Read("sides.webp") is { } land)
            window.ShowAtSides(land);
    }

    /// <summary>
    /// Null where the content folder lacks the picture, and Connect then skips it; one that exists
    /// but cannot be read throws.
    /// </summary>
    private static byte[]? Read(string picture) => Path.Combine(OwnServer.Content, picture) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;
}
