using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>
/// Owns one stack of screens or dialogs and opens them by the names of their templates. Managers nest: a screen may hold one of its own,
/// and one manager can show the dialogs of another.
/// </summary>
public sealed partial class ScreenManager : Component, IServerMessageListener
{
    private const int RESOURCE_UNLOAD_SCREEN_COUNT = 10;

    private readonly ScreenBuffer screenBuffer = new();
    private readonly SafeList<ScreenBase> loadingScreens = [];
    private ScreenBase? activeScreen;
    private Transition? transition;
    private int closedScreenCounter;
    private bool isLoadingDone;

    /// <summary>The screen on top of this manager; it may still be loading.</summary>
    public ScreenBase? ActiveScreen => activeScreen.Exists() ? activeScreen : null;

    /// <summary>Whether a loading screen of this manager's own hides the change to another screen. It opens nothing else meanwhile.</summary>
    public bool IsTransitioning => transition is not null;

    /// <summary>True once the manager is set up and its default screen and the managers inside it have loaded.</summary>
    public bool IsLoadingDone =>
        IsSetupComplete && Scroller is not { IsLoadingDone: false } && (DefaultScreenName.Length == 0 || ActiveScreen is { IsReady: true }) && IsChildrenLoadingDone;

    public bool CanReceiveEvents => true;

    /// <summary>Whether a key has anything to do here.</summary>
    internal bool IsShowing => FrontScreen is not null;

    private bool IsChildrenLoadingDone
    {
        get
        {
            foreach (var child in children)
            {
                if (!child.IsLoadingDone)
                    return false;
            }

            return true;
        }
    }

    /// <summary>Whether every bit of a check is set.</summary>
    public static bool HasFlag(ScreenOption options, ScreenOption check) => (options & check) == check;

    /// <summary>Opens a screen, or shows it again when it was put aside. What is already on its way is not opened twice, and keeps its callback.</summary>
    /// <param name="screenName">The name of the screen's template.</param>
    /// <param name="screenData">What the screen is to know.</param>
    /// <param name="options">How it opens.</param>
    /// <param name="screenCallback">Gets every result that the screen reports.</param>
    /// <returns>False when nothing was changed: there is no such screen, or a loading screen has not gone yet.</returns>
    public bool ChangeScreen(string screenName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? screenCallback = null) =>
        !IsTransitioning && Open(screenName, screenData, options, screenCallback);

    public bool ChangeScreen(string screenName, ScreenOption options, Action<ScreenResultBase>? screenCallback = null) =>
        ChangeScreen(screenName, null, options, screenCallback);

    /// <summary>Opens a screen and answers it; null when that failed or it is of another type.</summary>
    public T? ChangeScreen<T>(string screenName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? screenCallback = null)
        where T : ScreenBase
        => ChangeScreen(screenName, screenData, options, screenCallback) ? ActiveScreen as T : null;

    /// <summary>Opens a screen behind a loading screen. The answer is the screen that is still there; null when the request was refused.</summary>
    public ScreenBase? ChangeScreenWithTransiton(string screenName, ScreenData? screenData, Action<ScreenResultBase>? screenCallback = null) =>
        ChangeScreen(screenName, screenData, ScreenOption.UseTransition, screenCallback) ? ActiveScreen : null;

    public bool ChangeToDefaultScreen(ScreenOption options) => ChangeScreen(DefaultScreenName, initScreenData, options);

    /// <summary>Opens a dialog over what is there, on this manager if it is one for dialogs, else on the one that shows its dialogs.</summary>
    /// <param name="dialogName">The name of the dialog's template.</param>
    /// <param name="screenData">What the dialog is to know.</param>
    /// <param name="options">Must hold <see cref="ScreenOption.OnScreen"/>, or nothing opens.</param>
    /// <param name="onClosed">Gets every result that the dialog reports.</param>
    public ScreenBase? DisplayDialog(string dialogName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? onClosed = null)
    {
        var target = Mode == ScreenManagerMode.Dialog ? this : DialogScreenManager;
        if (!target.Exists())
        {
            Log.Error($"[ScreenMaanger({Name})]: DialogScreenManagerがありません");
            return null;
        }

        return HasFlag(options, ScreenOption.OnScreen) && target.ChangeScreen(dialogName, screenData, options, onClosed) ? target.ActiveScreen : null;
    }

    public T? DisplayDialog<T>(string dialogName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? onClosed = null)
        where T : ScreenBase
        => DisplayDialog(dialogName, screenData, options, onClosed) as T;

    /// <summary>Makes a screen under an object of the caller's; it loads, but the manager does not show it as its own.</summary>
    public ScreenBase? PreloadScreen(string screenName, SceneObject parent, ScreenData? screenData = null) => CreateNewScreen(new TransitionData
    {
        NewScreenTemplate = FindScreenTemplateByName(screenName)?.SceneObject,
        CustomParent = parent,
        Data = screenData,
        Options = ScreenOption._IsPreload,
    });

    /// <summary>Ends a screen. The one that was visible under it is the manager's screen again.</summary>
    public void CloseScreen(ScreenBase screen)
    {
        ArgumentNullException.ThrowIfNull(screen);
        if (screen.IsDestroyed)
            return;
        if (screen.ScreenManager != this || screen.HasCreateOption(ScreenOption._IsPreload))
        {
            Log.Error($"[ScreenManager({Name})]: {screen.Name}：スクリーンはこのScreenManagerには管理されていません");
            return;
        }

        if (screen != activeScreen)
        {
            End(screen);
            return;
        }

        activeScreen = screenBuffer.GetNextActiveScreen()?.GetComponent<ScreenBase>();
        End(screen);
        if (++closedScreenCounter < RESOURCE_UNLOAD_SCREEN_COUNT)
            return;
        closedScreenCounter = 0;
        this.SimpleLog("使われていないアセットを解放します");
        Bundle.ReleaseUnused();
    }

    /// <summary>Puts a screen aside; opening it by its name brings it back.</summary>
    public void HideScreen(ScreenBase screen)
    {
        HandleOldScreen(screen, ScreenOption.KeepOldScreen);
        activeScreen ??= screenBuffer.GetNextActiveScreen()?.GetComponent<ScreenBase>();
    }

    public void CloseActiveScreen()
    {
        if (ActiveScreen is { } screen)
            CloseScreen(screen);
    }

    /// <summary>Closes all screens that lie visibly over each other.</summary>
    public void CloseAllActiveScreen()
    {
        while (ActiveScreen is { } screen)
            CloseScreen(screen);
    }

    /// <summary>Takes a screen that was put aside, or lies under others, out of the manager's hands.</summary>
    public ScreenBase? GetFromBuffer(string screenName) => screenBuffer.Get(screenName)?.GetComponent<ScreenBase>();

    /// <summary>Hands an event to the screen on top, and to those of the managers below.</summary>
    public void ReceiveEvent(StateEventData eventData)
    {
        ActiveScreen?.ReceiveEvent(eventData);
        foreach (var child in children)
            child.ReceiveEvent(eventData);
    }

    protected override void OnUpdated()
    {
        UpdateLoadingScreens();
        if (isLoadingDone)
            AnswerKeys();
        else
            isLoadingDone = UpdateIsLoadingDone();
    }

    /// <summary>Does so also while a loading screen hides the change.</summary>
    private bool Open(string screenName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? screenCallback)
    {
        if (Scroller is { } pages && pages.HasScreen(screenName))
        {
            pages.StartScreenName = screenName;
            return !pages.IsLoadingDone || pages.ScrollToScreen(screenName, screenData);
        }

        if (IsOnItsWay(screenName))
            return true;
        if (!HasFlag(options, ScreenOption.ForceCreateNew) && GetFromBuffer(screenName) is { } kept)
        {
            Reopen(kept, screenData, Effective(options), screenCallback);
            return true;
        }

        if (FindScreenTemplateByName(screenName) is not { } template)
        {
            Log.Error($"[ScreenManager]: ChangeScreen：プレハブ：{screenName}を見つけられません");
            return false;
        }

        return TryOpen(template, new TransitionData
        {
            NewScreenTemplate = template.SceneObject,
            Options = Effective(options),
            Data = screenData,
            ScreenCallback = screenCallback,
            IsTransitioning = HasFlag(options, ScreenOption.UseTransition) && TransitionManager.Instance is not null,
        });
    }

    private bool IsOnItsWay(string screenName)
    {
        // What is on its way under another screen can still be called to the front.
        var buffered = screenBuffer.Find(screenName);
        return loadingScreens.Any(screen => screen.Exists() && screen.Name == screenName && screen.SceneObject != buffered);
    }

    private static ScreenOption Effective(ScreenOption options) => HasFlag(options, ScreenOption.OnScreen) ? options | ScreenOption.UseMask : options;

    private bool TryStartTransition(TransitionData request)
    {
        transition = TransitionManager.Instance!.CreateLoadingScreenTransition(new TransitionSettings()
            .OnEnterComplete(OnTransitionOutComplete)
            .OnExitComplete(OnTransitionInComplete)
            .CustomData(request)
            .WaitForLoading(null)
            .DisplayProgress(request.LoadingProgress));
        return transition is not null;
    }

    /// <summary>The loading screen covers everything, so the screens can change places behind it.</summary>
    private void OnTransitionOutComplete()
    {
        var running = transition!;
        if (IsDestroyed || running.GetCustomData<TransitionData>() is not { } request || CreateNewScreen(request) is not { } screen)
        {
            running.Trigger();
            return;
        }

        running.SetLoadableObject(screen);
        request.LoadingProgress.Set(screen, Localization.Get("Loading/Loading_Generic"));
    }

    private void OnTransitionInComplete()
    {
        transition = null;
        if (ActiveScreen is not { } screen)
            return;
        screen.SetInteractable(true);
        screen.OnEnterTransitionComplete();
    }

    private bool TryOpen(ScreenBase template, TransitionData request)
    {
        if (request.IsTransitioning && !TryStartTransition(request))
            return false;
        if (HasFlag(request.Options, ScreenOption.ForceCreateNew) && GetFromBuffer(template.Name) is { } old)
            End(old);
        if (!HasFlag(request.Options, ScreenOption.OnScreen))
            ActiveScreen?.SetInteractable(false);
        Header?.OnScreenChangedHeder(template, ActiveScreen);
        Footer?.OnScreenChangedFooter(template, ActiveScreen);
        if (IsCloseAllDialogsOnScreenChange)
            DialogScreenManager?.CloseActiveScreen();
        if (!request.IsTransitioning)
            CreateNewScreen(request);
        return true;
    }

    private ScreenBase? CreateNewScreen(TransitionData request)
    {
        if (!request.NewScreenTemplate.Exists())
        {
            Log.Error("[ScreenManager]: CreateTargetScreen：スクリーンのプレハブが無いです");
            return null;
        }

        if (request.NewScreenTemplate.Copy(request.CustomParent ?? canvasTransform).GetComponent<ScreenBase>() is not { } screen)
        {
            Log.Error("スクリーンのプレハブがScreenBaseを継承するコンポネントが必要です");
            return null;
        }

        var data = request.Data ?? ScreenData.Empty;
        if (!Try(screen, () => Begin(screen, data, request.Options)))
            GiveUp(screen);
        if (!screen.Exists())
        {
            // It has failed, or found nothing to show and closed again: the player stays where they are.
            if (ActiveScreen is { } old)
            {
                old.SetInteractable(true);
                Header?.OnScreenChangedHeder(old, null);
                Footer?.OnScreenChangedFooter(old, null);
            }

            return null;
        }

        if (!HasFlag(request.Options, ScreenOption._IsPreload))
        {
            Adopt(screen, request);
            Try(screen, () => screen.OnLateInitialize(data));
        }

        return screen;
    }

    private void Begin(ScreenBase screen, ScreenData data, ScreenOption options)
    {
        screen.Initialize(this, data, options);
        screen.ChildScreenManager?.OpenDefaultScreen();
        screen.StartLoading(data);
        if (screen.IsReady)
            screen.Activate();
        else
            BeginLoading(screen);
    }

    private void Adopt(ScreenBase screen, TransitionData request)
    {
        screen.SceneObject.MoveToBack();
        screen.SetCallback(request.ScreenCallback);
        if (request.IsTransitioning)
            screen.SetInteractable(false);
        var oldScreen = ActiveScreen;
        activeScreen = screen;
        replacedScreenName = oldScreen is { IsReady: true } ? oldScreen.Name : null;
        if (HasFlag(request.Options, ScreenOption.OnScreen))
            screen.SceneObject.MoveToFront();
        if (!HasFlag(request.Options, ScreenOption.IsReturn))
            screen.ChangeChildScreen(screen);
        if (oldScreen is not null)
            HandleOldScreen(oldScreen, request.Options);
    }

    /// <summary>Brings back a screen that was put aside, or lay under others.</summary>
    private void Reopen(ScreenBase screen, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? screenCallback)
    {
        screen.IsHidden = false;
        screen.Initialize(this, screenData ?? ScreenData.Empty, options);
        screen.SetInteractable(true);
        if (loadingScreens.IndexOf(screen) < 0)
            screen.Activate();
        else
            AwaitLoading(screen);
        if (!screen.Exists())
            return;
        screen.SceneObject.MoveToFront();
        if (!HasFlag(options, ScreenOption.OnScreen))
            MoveFrameToFront();
        if (screenCallback is not null)
            screen.SetCallback(screenCallback);
        if (ActiveScreen is { } oldScreen)
            HandleOldScreen(oldScreen, options);
        activeScreen = screen;
    }

    private void HandleOldScreen(ScreenBase lastScreen, ScreenOption options)
    {
        if (HasFlag(options, ScreenOption.KeepOldScreen))
        {
            lastScreen.IsHidden = true;
            Stage.Current.Service<PointerSystem>().Leave(lastScreen.SceneObject);
            lastScreen.Deactivate();
            ReleaseMask(lastScreen);
            if (!screenBuffer.Add(lastScreen.SceneObject))
                End(lastScreen);
        }
        else if (HasFlag(options, ScreenOption.OnScreen))
        {
            screenBuffer.Add(lastScreen.SceneObject);
        }
        else if (!HasFlag(options, ScreenOption.Destroy))
        {
            End(lastScreen);
        }

        if (lastScreen == activeScreen)
            activeScreen = null;
    }

    private void End(ScreenBase screen)
    {
        EndLoading(screen);
        Stage.Current.Service<PointerSystem>().Leave(screen.SceneObject);
        screen.SceneObject.Destroy();
    }

    private void BeginLoading(ScreenBase screen)
    {
        loadingScreens.Add(screen);
        AwaitLoading(screen);
    }

    private void AwaitLoading(ScreenBase screen)
    {
        if (screen.DisableWhileLoading)
            screen.Deactivate();
        else
            screen.SceneObject.SetActive(true);
        if (screen.HasCreateOption(ScreenOption.UseMask) && screen.LoadingMask is null)
            screen.SetLoadingMask(UIManager.ShowScreenMask($"screenManager({Name})_{screen.Name}"));
    }

    /// <summary>However a screen stops loading, the player gets their hands back.</summary>
    private void EndLoading(ScreenBase screen)
    {
        loadingScreens.Remove(screen);
        ReleaseMask(screen);
    }

    private static void ReleaseMask(ScreenBase screen)
    {
        UIManager.HideScreenMask(screen.LoadingMask);
        screen.SetLoadingMask(null);
    }

    private void UpdateLoadingScreens()
    {
        if (loadingScreens.Count == 0)
            return;
        foreach (var screen in loadingScreens)
        {
            var status = ScreenLoadStatus.LoadingError;
            if (screen.Exists())
                Try(screen, () => status = screen.Load());
            if (status == ScreenLoadStatus.Loading || loadingScreens.IndexOf(screen) < 0)
                continue;
            EndLoading(screen);
            if (!screen.Exists())
                continue;
            if (status == ScreenLoadStatus.LoadingError || (!screen.IsHidden && !Try(screen, screen.Activate)))
                GiveUp(screen);
        }
    }

    private bool UpdateIsLoadingDone() =>
        loadingScreens.Count == 0 && Scroller is not { IsLoadingDone: false } && (DefaultScreenName.Length == 0 || ActiveScreen is not null) && IsChildrenLoadingDone;
}
