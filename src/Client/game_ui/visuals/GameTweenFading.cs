using Engine;

/// <summary>Fades the opacity group of its object over some time. A new fade ends the one before, which then calls nobody.</summary>
public sealed class GameTweenFading : Component
{
    /// <summary>Seconds of a fade that names no time of its own; the last time named stays.</summary>
    [Fill]
    private float duration = 0.5f;

    private OpacityGroup? canvasGroup;

    private OpacityGroup Group => canvasGroup.Exists() ? canvasGroup : canvasGroup = GetComponent<OpacityGroup>()!;

    public void FadeIn(Action? onComplete = null, float duration = 0)
    {
        Tween.KillAll(Group);
        Show(false);
        FadeInFromNow(onComplete, duration);
    }

    public void FadeInFromNow(Action? onComplete = null, float duration = 0) => Fade(1, onComplete, duration);

    public void FadeOut(Action? onComplete = null, float duration = 0) => Fade(0, onComplete, duration);

    public void Hide() => Show(false);

    /// <summary>Changes the opacity at once; a fade that is running goes on.</summary>
    public void Show(bool value) => Group.Opacity = value ? 1 : 0;

    private void Fade(float alpha, Action? onComplete, float seconds)
    {
        if (seconds > 0)
            duration = seconds;
        Tween.KillAll(Group);
        Group.FadeTo(alpha, duration).OnEnd(() => onComplete?.Invoke());
    }
}
