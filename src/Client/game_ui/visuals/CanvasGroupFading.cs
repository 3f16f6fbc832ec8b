using Engine;

/// <summary>Fades an opacity group by a step a frame. While it fades, touches reach what lies behind.</summary>
public sealed class CanvasGroupFading : Component
{
    [Fill]
    private OpacityGroup canvasGroup;

    /// <summary>The change in each frame.</summary>
    [Fill]
    private float fadingSpeed = 0.1f;

    [Fill]
    private float fadeInAlpha = 1;

    [Fill]
    private float fadeOutAlpha;

    private Action? onCompleteAction;
    private bool isFadingIn;
    private bool isFadingOut;

    public delegate void OnCompeteFadeIn();

    public delegate void OnCompeteFadeOut();

    /// <summary>Raised when any group of the game has come.</summary>
    public static event OnCompeteFadeIn? Delegate_OnCompeteFadeIn;

    /// <summary>Raised when any group of the game has gone.</summary>
    public static event OnCompeteFadeOut? Delegate_OnCompeteFadeOut;

    public void StartFadeIn()
    {
        SetAlpha(0);
        StartFadeInFromNow();
    }

    public void StartFadeInFromNow() => Start(true);

    public void StartFadeOut(Action? onComplete)
    {
        onCompleteAction = onComplete;
        Start(false);
    }

    public void SetAlpha(float alpha) => canvasGroup.Opacity = Math.Clamp(alpha, 0, 1);

    protected override void OnUpdated()
    {
        if (isFadingIn && canvasGroup.Opacity < fadeInAlpha)
        {
            SetAlpha(canvasGroup.Opacity + fadingSpeed);
        }
        else if (isFadingIn)
        {
            End();
            Delegate_OnCompeteFadeIn?.Invoke();
        }
        else if (isFadingOut && canvasGroup.Opacity > fadeOutAlpha)
        {
            SetAlpha(canvasGroup.Opacity - fadingSpeed);
        }
        else if (isFadingOut)
        {
            End();
            Delegate_OnCompeteFadeOut?.Invoke();
            var action = onCompleteAction;
            onCompleteAction = null;
            action?.Invoke();
        }
    }

    private void Start(bool isIn)
    {
        canvasGroup.TakesTouches = false;
        isFadingIn = isIn;
        isFadingOut = !isIn;
    }

    private void End()
    {
        canvasGroup.TakesTouches = true;
        isFadingIn = isFadingOut = false;
    }
}
