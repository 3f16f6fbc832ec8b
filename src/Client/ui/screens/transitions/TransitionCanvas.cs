/*
 * Serves callers through Instance, which OnCreated sets and which gives null once that canvas is
 * destroyed. Fade and SetAlpha change FadeImage but don't switch the canvas on, so after Hide a
 * call of EnsureActiveCanvas has to come first for them to be seen. The cover for the start is a
 * copy that CreateTempLoadingScreen makes and DestroyTempLoadingScreen removes.
 */
using Engine;

namespace Transitions;

/// <summary>A plain canvas to fade to a colour, or to cover the start with a template, where there is no loading screen yet.</summary>
public sealed class TransitionCanvas : Component
{
    private static TransitionCanvas? instance;

    private SceneObject? tempLoadingScreenInstance;

    /// <summary>The last one made.</summary>
    public static TransitionCanvas? Instance => instance.Exists() ? instance : null;

    [Fill]
    public RawPicture? FadeImage { get; set; }

    [Fill]
    public SceneObject? TempLoadingScreen { get; set; }

    public void Hide() => SceneObject.SetActive(false);

    public void EnsureActiveCanvas() => SceneObject.SetActive(true);

    public void SetAlpha(float alpha) => FadeImage?.Color = FadeImage.Color.WithAlpha(alpha);

    public void Fade(float duration, Color color, float startAlpha, float endAlpha)
    {
        if (FadeImage is null)
        {
            Log.Error("[TransitionCanvas]: Could not find an image to use for fading!");
            return;
        }

        // Both ends take their alpha from the arguments, so the alpha that the colour brings along
        // has no effect.
        FadeImage.Color = color.WithAlpha(startAlpha);
        FadeImage.ColorTo(color.WithAlpha(endAlpha), duration);
    }

    public void CreateTempLoadingScreen()
    {
        EnsureActiveCanvas();
        tempLoadingScreenInstance = TempLoadingScreen?.Copy(SceneObject);
        if (tempLoadingScreenInstance?.GetComponent<OpacityGroup>() is { } group)
            group.Opacity = 1;
    }

    public void DestroyTempLoadingScreen()
    {
        tempLoadingScreenInstance?.Destroy();
        // The whole canvas goes off here, not the copy alone.
        Hide();
    }

    protected override void OnCreated() => instance = this;
}
