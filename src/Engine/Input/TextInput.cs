namespace Engine;

/// <summary>Tells the window system when text is wanted, so that input methods open beside it; without a window nothing has to be told.</summary>
public static class TextInput
{
    /// <summary>The window system's own switch, once there is a window.</summary>
    public static (Action<Rect> Start, Action Stop) System { get; set; } = (_ => { }, () => { });

    /// <summary>Text events come from now on.</summary>
    /// <param name="area">The line being edited, in window pixels, y up; may be told anew while the text grows.</param>
    public static void Start(Rect area) => System.Start(area);

    public static void Stop() => System.Stop();
}
