using Engine;

namespace Game.Battle;

/// <summary>One ball of a <see cref="SpBallController"/>.</summary>
public sealed class SpBallEffect : Component
{
    private const float DURATION = 0.6f;

    [Fill] private OpacityGroup canvasGroup;

    private Tween? fading;

    /// <summary>Lights the ball; one that was fading out stays.</summary>
    public void Show(bool fade)
    {
        fading?.Kill();
        SceneObject.SetActive(true);
        canvasGroup.Opacity = fade ? 0 : 1;
        if (fade)
            fading = canvasGroup.FadeTo(1, DURATION);
    }

    public void FadeOut(Action callback)
    {
        fading?.Kill();
        fading = canvasGroup.FadeTo(0, DURATION).OnEnd(callback);
    }

    public void Hide() => SceneObject.SetActive(false);
}
