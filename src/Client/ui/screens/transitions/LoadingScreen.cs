/*
 * Starts the fade in and the first page in OnInitialize, then runs two loops side by side. On each
 * update the screen polls LoadingProgress for the line and the slider, while the animator's
 * events, passed on by TransitionForwardAnimationEvent, call OnAnimationStart and
 * OnAnimationComplete to bring one page after another. Leaving takes two things, in either order:
 * the end of the fade in and a call of OnTriggered. FadeOut then closes the screen and raises the
 * exit event, from which TransitionManager learns that the transition is over.
 */
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;

namespace Game.Screens;

/// <summary>
/// Covers everything during a transition: it fades in, shows pages about characters in turn with a line that says how loading goes on, and fades out when it may.
/// </summary>
public sealed class LoadingScreen : ScreenBase, ITransitionObject
{
    private const float PageFadeSeconds = 0.5f;
    private const float SliderSeconds = 0.3f;

    [Fill]
    private SceneObject AnimationRoot;

    [Fill]
    private OpacityGroup loadingScreenCanvasGroup;

    [Fill]
    private float fadeDuration = 0.5f;

    [Fill]
    private Picture background;

    [Fill]
    private Picture character;

    [Fill]
    private Picture element;

    [Fill]
    private Picture FrameTop;

    [Fill]
    private Picture FrameBottom;

    [Fill]
    private Label characterName;

    [Fill]
    private Label characterTitle;

    [Fill]
    private Label englishName;

    [Fill]
    private Label description;

    [Fill]
    private Label progress;

    [Fill]
    private Slider progressSlider;

    [Fill]
    private Animator loadingScreenAnimator;

    [Fill]
    private string animationTriggerName = "";

    [Fill]
    private Transform? feedRectTrans;

    private IReadOnlyList<LoadingScreenSettings> loadingScreens = [];
    private int currLoadingScreenIndex;
    /// <summary>
    /// Fades the page alone, while loadingScreenCanvasGroup fades the whole screen.
    /// </summary>
    private OpacityGroup animationCanvasGroup;
    /// <summary>
    /// Set just while the fade in runs. OnTriggered reads it to choose between leaving at once and
    /// letting EndFadeIn do so later.
    /// </summary>
    private Tween? fadeInTween;
    private float sliderTarget;
    private bool isTriggered;

    public delegate void TransitionEventHandler();

    /// <summary>Raised once, when the screen covers everything.</summary>
    public event TransitionEventHandler? OnTransitionEnterComplete;

    /// <summary>Raised once, when the screen has gone.</summary>
    public event TransitionEventHandler? OnTransitionExitComplete;

    public LoadingProgress? LoadingProgress { get; private set; }

    public override void OnInitialize(ScreenData screenData)
    {
        animationCanvasGroup = AnimationRoot.GetComponent<OpacityGroup>() ?? AnimationRoot.AddComponent<OpacityGroup>();
        loadingScreenCanvasGroup.Opacity = 0;
        fadeInTween = loadingScreenCanvasGroup.FadeTo(1, fadeDuration).OnEnd(EndFadeIn);
        if (feedRectTrans is not null && UIManager.Instance?.FrontDialogManager is { } front)
            feedRectTrans.SizeDelta += new System.Numerics.Vector2(0, front.DiffHeight / 2);
        SetProgressQueue(screenData.GetValue<LoadingProgress>("progress_queue"));
        animationCanvasGroup.Opacity = 0;
        UpdateLoadingScreenSettings(screenData.GetValue<IReadOnlyList<LoadingScreenSettings>>("loading_screens") ?? []);
        progress.FadeTo(0.2f, 1.5f).Eased(Ease.CubicInOut).BackAndForth();
    }

    public void OnInitializeTransition(ITransitionSettingsInternal settings)
    {
        foreach (var callback in settings.OnEnterComplete)
            OnTransitionEnterComplete += callback.Invoke;
        // TransitionManager adds its own exit handler before these, so when they run it has
        // already let go of the ended transition.
        foreach (var callback in settings.OnExitComplete)
            OnTransitionExitComplete += callback.Invoke;
    }

    public void OnTransitionComplete(Action callback) => OnTransitionExitComplete += callback.Invoke;

    public void OnTriggered()
    {
        isTriggered = true;
        if (fadeInTween is null)
            FadeOut();
    }

    public void SetProgressQueue(LoadingProgress? progress)
    {
        LoadingProgress = progress ?? LoadingProgress;
        UpdateProgress();
    }

    /// <summary>Takes other pages and begins with one of them.</summary>
    public void UpdateLoadingScreenSettings(IReadOnlyList<LoadingScreenSettings> settings)
    {
        // Copied because the caller may keep its list, as TransitionManager does, and the shuffle
        // must not reorder that one.
        var pages = settings.ToArray();
        pages.Shuffle(1);
        loadingScreens = pages;
        if (pages.Length > 0)
            ShowNextPage();
    }

    /// <summary>The page's animation begins.</summary>
    public void OnAnimationStart() => animationCanvasGroup.FadeTo(1, PageFadeSeconds);

    /// <summary>The page's animation has played.</summary>
    public void OnAnimationComplete()
    {
        // The fade from OnAnimationStart may still be running, and would raise the opacity again
        // after it is set to 0 here.
        Tween.KillAll(animationCanvasGroup);
        animationCanvasGroup.Opacity = 0;
        if (loadingScreens.Count > 0)
            ShowNextPage();
    }

    public void SetText(float totalProgress)
    {
        progress.Text = LoadingProgress?.CurrentText ?? "";
        sliderTarget = totalProgress;
    }

    protected override void OnUpdated()
    {
        UpdateProgress();
        if (LoadingProgress is { IsDownloading: true })
            MoveSlider();
    }

    protected override void OnDestroyed()
    {
        OnTransitionEnterComplete = null;
        OnTransitionExitComplete = null;
    }

    private void EndFadeIn()
    {
        fadeInTween = null;
        var entered = OnTransitionEnterComplete;
        OnTransitionEnterComplete = null;
        entered?.Invoke();
        if (isTriggered)
            FadeOut();
    }

    private void FadeOut()
    {
        loadingScreenCanvasGroup.Opacity = 1;
        loadingScreenCanvasGroup.FadeTo(0, fadeDuration).OnEnd(() =>
        {
            // Taken before CloseScreen, because OnDestroyed empties the event. The handlers run
            // after CloseScreen, since one of them may open the next loading screen.
            var left = OnTransitionExitComplete;
            OnTransitionExitComplete = null;
            ScreenManager.CloseScreen(this);
            left?.Invoke();
        });
    }

    private void ShowNextPage()
    {
        // With three pages the counter's 0, 1, 2, 3 give pages 0, 1, 2, 0; a single page is taken
        // without counting. The list must not be empty, or the modulo would divide by zero, so
        // both callers check that first.
        var page = loadingScreens[loadingScreens.Count == 1 ? 0 : currLoadingScreenIndex++ % loadingScreens.Count];
        SetBackgroundScale(background.SceneObject, background.SceneObject.Parent!);
        background.Sprite = page.Background;
        character.Sprite = page.Character;
        element.Sprite = page.Element;
        FrameTop.Sprite = page.BoxFrameTop;
        FrameBottom.Sprite = page.BoxFrameBottom;
        characterName.Text = Localization.Find(page.CharacterName) ?? page.CharacterName;
        characterTitle.Text = Localization.Find(page.CharacterTitle) ?? page.CharacterTitle;
        // Left blank when the name above already reads the same, as it would otherwise stand there
        // twice.
        englishName.Text = characterName.Text == page.EnglishName ? "" : page.EnglishName;
        description.Text = Localization.Find(page.BoxText) ?? page.BoxText;
        loadingScreenAnimator.SetTrigger(animationTriggerName);
    }

    /// <summary>The target moves in nearly every frame, and a tween begun anew each time would never get anywhere. This is the course of <see cref="Ease.ExpoOut"/>.</summary>
    private void MoveSlider()
    {
        // Takes a share of the remaining gap that depends on the time gone by, not on the number
        // of frames. A frame of 0.03 s gives 1 - 2^-1, half the gap; two frames of 0.015 s leave
        // 0.707 * 0.707 of it, which is half as well.
        var share = 1 - MathF.Pow(2, -10 * (float)Stage.Current.Clock.Delta / SliderSeconds);
        progressSlider.Value += (sliderTarget - progressSlider.Value) * share;
    }

    private void UpdateProgress()
    {
        if (LoadingProgress is not { } shown)
            return;
        progressSlider.SceneObject.SetActive(shown.IsDownloading);
        // During a download the total can move under an unchanged text, so it is read every time;
        // otherwise only a new text calls for a write.
        if (shown.IsDownloading || shown.CurrentText != progress.Text)
            SetText(shown.TotalProgress);
    }
}
