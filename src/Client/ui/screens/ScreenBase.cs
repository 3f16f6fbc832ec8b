using System.Collections;
using Brannock.Sound;
using Brannock.StateManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>
/// A screen or dialog, made by a <see cref="ScreenManagement.ScreenManager"/> from the template of its name. In this order it is initialised, loads, is activated,
/// and closes; a screen that was put aside is initialised anew when it comes back, but does not load again.
/// It reports its results itself, through <see cref="screenCallback"/>.
/// </summary>
public abstract class ScreenBase : Component, ILoadableProgress
{
    /// <summary>After so many seconds without any progress nothing will come any more.</summary>
    private const double Patience = 5;

    /// <summary>Takes what the screen has to tell to whoever opened it.</summary>
    protected Action<ScreenResultBase>? screenCallback;

    /// <summary>Whether the player may close it with the back key; so once its opening animation has played.</summary>
    protected bool canClose;

    [Fill]
    private bool androidBackButtonEnabled;

    [Fill]
    private bool disableWhileLoading = true;

    [Fill]
    private string gameUrlName = "";

    [Fill]
    private Animator? popupAnimator;

    [Fill]
    private PopupType popupType = PopupType.Quick;

    private readonly int earlierFailures = Log.Failures;
    private OpacityGroup? canvasGroup;
    private ScreenLoadStatus? loadStatus;
    private double? stillSince;
    private ScreenOption options;
    private Routine? openTask;
    private Action? onPreClose;
    private Action? onCompleteOpen;

    public delegate void OpenDialogEventHandler();

    /// <summary>Raised whenever a dialog's opening animation has played.</summary>
    public static event OpenDialogEventHandler? OnCompletedOpenDialog;

    /// <summary>How a dialog opens.</summary>
    public enum PopupType
    {
        None = 0,
        Smooth = 1,
        Fade = 2,
        Quick = 3,
    }

    /// <summary>Shows screens inside this one.</summary>
    [Fill]
    public ScreenManager? ChildScreenManager { get; private set; }

    /// <summary>The manager that owns the screen.</summary>
    public ScreenManager ScreenManager { get; private set; } = null!;

    /// <summary>Whether the back key may reach this screen.</summary>
    public bool IsAndroidBackButtonEnabled
    {
        get => androidBackButtonEnabled;
        set => androidBackButtonEnabled = value;
    }

    /// <summary>Whether the screen stays hidden until it has loaded.</summary>
    public bool DisableWhileLoading => disableWhileLoading;

    /// <summary>The screen's name in addresses; see <see cref="ScreenUrl"/>.</summary>
    public string GameUrlName => gameUrlName;

    public bool IsReady => loadStatus == ScreenLoadStatus.Finished;

    public bool IsLoadingDone => IsReady;

    /// <summary>Whether it lies over another screen.</summary>
    public bool IsDialog => HasCreateOption(ScreenOption.OnScreen);

    /// <summary>Whether it opens with an animation, as a dialog does.</summary>
    public bool HasPopup => popupAnimator is not null;

    /// <summary>Whether its opening animation plays, during which its controls rest.</summary>
    public bool IsOpening => openTask is { IsDone: false };

    /// <summary>Whether the player can use it now: it has loaded and opened, and takes touches.</summary>
    public bool IsUsable => IsReady && SceneObject.IsActive && canvasGroup is not { TakesTouches: false } and not { ControlsEnabled: false };

    /// <summary>What keeps the player from touching anything while the screen loads.</summary>
    public IMaskLock? LoadingMask { get; private set; }

    float ILoadableProgress.Progress => IsReady ? 1 : 0;

    /// <summary>Nobody waits for a screen that will not come any more.</summary>
    bool ILoadable.IsDone => loadStatus is not null || IsDestroyed;

    /// <summary>Whether it was put aside: then it stays hidden until it is opened again, even when it has loaded meanwhile.</summary>
    internal bool IsHidden { get; set; }

    private OpacityGroup CanvasGroup => canvasGroup ??= GetComponent<OpacityGroup>() ?? SceneObject.AddComponent<OpacityGroup>();

    public bool HasCreateOption(ScreenOption option) => ScreenManager.HasFlag(options, option);

    public void Initialize(ScreenManager screenManager, ScreenData screenData, ScreenOption options)
    {
        this.options = options;
        ScreenManager = screenManager;
        _ = CanvasGroup;
        SceneObject.MoveToBack();
        if (screenData.HasValue("OnCompleteOpen"))
            onCompleteOpen = screenData.GetValue<Action>("OnCompleteOpen");
        if (screenData.HasValue("OnPreClose"))
            onPreClose = screenData.GetValue<Action>("OnPreClose");
        OnInitialize(screenData);
    }

    /// <summary>Shows the screen; a dialog plays its opening animation.</summary>
    public void Activate()
    {
        SceneObject.SetActive(true);
        if (popupAnimator.Exists())
            Open(popupAnimator);
        OnScreenActivated();
    }

    public void Deactivate()
    {
        StopOpening();
        SceneObject.SetActive(false);
        OnScreenDeactivated();
    }

    /// <summary>How far loading has come. Once it has ended, the answer stays.</summary>
    public ScreenLoadStatus Load()
    {
        if (loadStatus is { } known)
            return known;
        var status = UpdateLoading();
        if (status == ScreenLoadStatus.Loading && IsStuck())
            status = ScreenLoadStatus.LoadingError;
        if (status != ScreenLoadStatus.Loading)
            loadStatus = status;
        return loadStatus ?? status;
    }

    /// <summary>Has the manager inside a screen open its default screen.</summary>
    public void ChangeChildScreen(ScreenBase newScreen) => newScreen.ChildScreenManager?.OpenDefaultScreen();

    /// <summary>Whether the pointer can hit anything on the screen.</summary>
    public void SetInteractable(bool value) => CanvasGroup.TakesTouches = value;

    public bool GetInteractable() => CanvasGroup.TakesTouches;

    /// <summary>Whether the controls on the screen work; when not, the screen still takes touches.</summary>
    public void SetCanvasInteractable(bool value)
    {
        CanvasGroup.ControlsEnabled = value;
        GameLog.Output($"value = {value}");
    }

    public void SetAlpha(float value) => CanvasGroup.Opacity = value;

    public void SetCreateOptions(ScreenOption value) => options = value;

    public void SetCallback(Action<ScreenResultBase>? callback) => screenCallback = callback;

    public void SetLoadingMask(IMaskLock? maskLock) => LoadingMask = maskLock;

    public void SetPopupType(PopupType value) => popupType = value;

    /// <summary>Keeps a rectangle, or the whole screen without one, clear of the edges that the display hides. 0 stands for the display's own insets.</summary>
    public void SetSafeAreaInsets(Transform? rectTrans = null, float insetTop = 0, float insetBottom = 0)
    {
        SafeAreaLayout.SetTop(rectTrans ?? Transform, insetTop);
        SafeAreaLayout.SetBottom(rectTrans ?? Transform, insetBottom);
    }

    /// <summary>Enlarges a background that is lower than the canvas, so that it covers it.</summary>
    public void SetBackgroundScale(SceneObject background, SceneObject canvas)
    {
        var ratio = GameUtility.SizeHeight(canvas) / GameUtility.SizeHeight(background);
        if (ratio > 1)
            GameUtility.SetScale(background, ratio);
    }

    public void FadeInDialog(Action? onComplete) => FadeDialog(0, 1, onComplete);

    public void FadeOutDialog(Action? onComplete) => FadeDialog(null, 0, onComplete);

    /// <summary>The loading screen that hid the opening of this screen has gone.</summary>
    public virtual void OnEnterTransitionComplete()
    {
    }

    /// <summary>Runs at every opening, also when a screen that was put aside comes back.</summary>
    public virtual void OnInitialize(ScreenData screenData)
    {
    }

    /// <summary>Runs once, after the screen has taken the place of the one before; it may still be loading.</summary>
    public virtual void OnLateInitialize(ScreenData screenData)
    {
    }

    /// <summary>Runs once, after the first initialisation. Who overrides it says when it is done: by <see cref="FinishLoading"/> or <see cref="UpdateLoading"/>.</summary>
    public virtual void StartLoading(ScreenData screenData) => FinishLoading();

    /// <summary>Asked once a frame, until it answers that loading has ended.</summary>
    public virtual ScreenLoadStatus UpdateLoading() => ScreenLoadStatus.Loading;

    public virtual void FinishLoading() => loadStatus = ScreenLoadStatus.Finished;

    public virtual void OnScreenActivated()
    {
    }

    public virtual void OnScreenDeactivated()
    {
    }

    /// <summary>The player has swiped to this screen.</summary>
    public virtual void OnScrollEnterScreen(ScreenData? screenData)
    {
    }

    /// <summary>The player has swiped away from this screen.</summary>
    public virtual void OnScrollLeaveScreen(ScreenData? screenData)
    {
    }

    public virtual void ReceiveEvent(StateEventData eventData)
    {
    }

    /// <summary>The back key was pressed while this screen was in front.</summary>
    public virtual void Android_OnEnterBackButton()
    {
        GameLog.Output();
        if (!canClose)
            return;
        SoundManager.Instance?.PlaySE("20002");
        OnBack();
    }

    /// <summary>Enter was pressed while this screen was in front, and no text field has taken it. It presses the button that is lit as the way on, or the only one of a dialog.</summary>
    public virtual void OnEnterKey()
    {
        var onlyButton = popupAnimator?.GetComponentsBelow<ButtonBase>() is [var single] ? single : null;
        (ButtonBase.FindWayOn(GetComponentsBelow<ButtonBase>()) ?? onlyButton)?.Press();
    }

    public virtual void CloseScreen() => CloseScreen(null);

    /// <summary>Ends the screen at once. The result is not reported by this.</summary>
    public virtual void CloseScreen(Action? onComplete)
    {
        GameLog.Output();
        StopOpening();
        canClose = false;
        onPreClose?.Invoke();
        ScreenManager.CloseScreen(this);
        if (HasPopup && Stage.Current.Service<Keyboard>().Focus is null)
            Stage.Current.Service<ScreenKeys>().FrontScreen?.OfferField(true);
        onComplete?.Invoke();
    }

    /// <summary>Puts the screen aside; opening it by its name brings it back.</summary>
    public virtual void HideScreen(Action? onComplete)
    {
        GameLog.Output();
        canClose = false;
        if (popupAnimator.Exists())
        {
            onPreClose?.Invoke();
            popupAnimator.Enabled = true;
        }

        ScreenManager.HideScreen(this);
        onComplete?.Invoke();
    }

    /// <summary>The player leaves a dialog by the back key. Who answers as it closes does so here.</summary>
    protected virtual void OnBack() => CloseScreen();

    protected override void OnStartFailed() => ScreenManager?.GiveUp(this);

    /// <summary>
    /// What a screen waits for may be the work of anybody, and never comes once that has failed: so it does when something has failed since the screen was made,
    /// and for a while nothing is on its way and nobody is asked anything.
    /// </summary>
    private bool IsStuck()
    {
        var now = Stage.Current.Clock.UnscaledTime;
        if (Log.Failures == earlierFailures || Background.Count > 0 || (UIManager.Instance?.FrontDialogManager?.ActiveScreen is { } question && question != this))
            stillSince = null;
        else
            stillSince ??= now;
        return now - stillSince > Patience;
    }

    private void FadeDialog(float? from, float to, Action? onComplete)
    {
        if (GetComponent<OpacityGroup>() is not { } group)
            return;
        group.Opacity = from ?? group.Opacity;
        group.FadeTo(to, 0.5f).OnEnd(() => onComplete?.Invoke());
    }

    private void Open(Animator animator)
    {
        var trigger = popupType switch
        {
            PopupType.Quick => "doOpenQuick",
            PopupType.Fade => "doOpenFadeIn",
            PopupType.Smooth => "doOpenSmooth",
            _ => null,
        };
        StopOpening();
        Stage.Current.Service<PointerSystem>().Cover();
        if (trigger is not null)
            openTask = StartTask(PlayOpening(animator, trigger));
    }

    /// <summary>A dialog with a single field can be typed into at once. After another dialog the next letter must not replace a long text.</summary>
    private void OfferField(bool isReturn)
    {
        if (HasPopup && SceneObject.GetComponentsBelow<InputField>().FindAll(field => field.IsUsable) is [var onlyField] && !(isReturn && onlyField.IsMultiLine))
            onlyField.Offer();
    }

    /// <summary>A dialog whose opening is cut short must take touches when it comes back.</summary>
    private void StopOpening()
    {
        if (!IsOpening)
            return;
        openTask!.Stop();
        CanvasGroup.ControlsEnabled = true;
    }

    private IEnumerator PlayOpening(Animator animator, string trigger)
    {
        SetCanvasInteractable(false);
        animator.Enabled = true;
        animator.SetTrigger(trigger);
        yield return null;
        yield return new WaitForAnimation(animator);
        if (!animator.Exists())
            yield break;

        // The animation lets go of the dialog, so that code can move and fade it.
        animator.Enabled = false;
        if (popupType != PopupType.Fade)
            animator.Transform.LocalScale = System.Numerics.Vector3.One;
        if (animator.GetComponent<OpacityGroup>() is { } group)
            group.Opacity = 1;
        SetCanvasInteractable(true);
        canClose = true;
        OfferField(false);
        OnCompletedOpenDialog?.Invoke();
        onCompleteOpen?.Invoke();
    }
}
