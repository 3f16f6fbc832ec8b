using Engine;

/// <summary>A line of news that runs along for ever.</summary>
public sealed class LaserBeam : Component
{
    [Fill]
    private LaserBeamController LaserBeamController;

    [Fill]
    private LaserBeamController.Settings settings = new();

    private string currentText = "";

    /// <inheritdoc cref="SetText"/>
    public void SetTextAndPlay(string text, bool force) => SetText(text, force, Play);

    /// <summary>Shows other news. Unless <paramref name="force"/> says otherwise, the same words run on undisturbed.</summary>
    public void SetText(string text, bool force, Action? callback)
    {
        if (!force && text == currentText)
            return;
        settings.ViewRectTransform = Transform;
        currentText = text;
        LaserBeamController.Setup(settings, text, callback);
    }

    public void Play() => LaserBeamController.Play(null);
}
