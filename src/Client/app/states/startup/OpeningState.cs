/*
 * Decides where a player goes before the menu and records it in nextStateTransition. OnInitialize
 * starts CheckTutorial, which asks the server about the lessons or, once these are finished, goes
 * straight to CheckLeftBattle. The answer leads to the lessons, the choice of a first deck, a left
 * battle, or home. Later events come in through OnEvent, which also hands them to the current
 * screens.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;
using Game.Events;
using Game.Instruction;
using Requests.Http;

namespace Game.States;

/// <summary>Finds out what comes before the menu: the first lessons, the first deck, or a battle that the player has left.</summary>
public sealed class OpeningState : GameStateBase
{
    private ScreenManager? screenManager;

    protected override bool IsCustomLoadingDone => screenManager is { IsLoadingDone: true };

    public override void OnEvent(StateEventData eventData)
    {
        switch (eventData)
        {
            // This is a kind of GameStartEventData, so it must stand before that case. It takes
            // the way through DownloadState with all flags, so that the systems are ready before
            // the battle is prepared.
            case ReconnectGameStartEventData start:
                var battle = new DownloadStateData(Const.StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start), InitializeFlags.All);
                nextStateTransition = new StateTransition(Const.StateConst.DOWNLOAD_STATE, battle, true);
                break;
            case GameStartEventData start:
                nextStateTransition = BehindTrigger(Const.StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start));
                break;
            // The menu is not entered directly: GoHome goes through DownloadState first. This case
            // must stand before the general one for RequestStateChange, which would otherwise take
            // it.
            case RequestStateChange { StateName: Const.StateConst.MENU_STATE } request:
                GoHome(request.StateData);
                break;
            case RequestStateChange:
                HandleRequestStateChange(eventData, out nextStateTransition, false);
                break;
            case DefaultDeckSelectEvent:
                ShowDefaultDeckDialog();
                break;
            default:
                Log.Info($"[OpeningState]: 不明なイベントID：{eventData.EventType}");
                break;
        }

        screenManager?.ReceiveEvent(eventData);
    }

    protected override void OnCreated() => GameLog.Output("## Opening State ##");

    protected override void OnInitialize(StateData? stateData)
    {
        screenManager = ScreenManager.Main;
        if (screenManager is null)
        {
            GameLog.Output("[OpeningState] : Cannot find ScreenManager!");
            // Without a manager the checks do not begin, so the code behind CheckTutorial may
            // count on finding one here.
            return;
        }

        MorvekScenraAssetBundleLoader.IsTutorial = !GameDatabase.PlayerSettings.FinishTutorial;
        CheckTutorial();
    }

    protected override void OnInitializeComplete(StateData? stateData)
    {
        if (stateData is OpeningStateData { StartScreen: { Length: > 0 } screen })
            screenManager?.ChangeScreen(screen, ScreenOption.None);
    }

    /// <summary>
    /// A stored FinishTutorial spares the call to the server. Otherwise it is asked unless the
    /// lessons are marked as loaded; a missing InstructionManager counts as not loaded.
    /// </summary>
    private void CheckTutorial()
    {
        if (GameDatabase.PlayerSettings.FinishTutorial)
            CheckLeftBattle();
        else if (InstructionManager.Instance is not { IsInitialLoaded: true })
            new ApiCall(GameUrlBuilder.Tutorial.InitialCheck()) { Owner = this }.Send<TutorialInitialCheckReceiveData>(OnTutorialChecked, IsKnown);
    }

    /// <summary>
    /// The state comes as a number in JSON, and an enum can hold one that has no name: for 7,
    /// Enum.IsDefined gives false and the value is logged. OnTutorialChecked has no case for such a
    /// value.
    /// </summary>
    private static bool IsKnown(TutorialInitialCheckReceiveData check)
    {
        var isKnown = Enum.IsDefined(check.State);
        if (!isKnown)
            Log.Error($"[HomeScreen] TutorialStateが対応していません state={check.State}");
        return isKnown;
    }

    private void OnTutorialChecked(TutorialInitialCheckReceiveData check)
    {
        // Until they have a deck, the player is asked again at every start.
        if (check.State != TutorialState.DefaultDeck && InstructionManager.Instance is { } lessons)
            lessons.IsInitialLoaded = true;
        // Lessons and the opening need the loading screen gone. For Done it stays, because the
        // check for a left battle and the download still follow; for DefaultDeck,
        // ShowDefaultDeckDialog triggers it when its own loading has ended.
        if (check.State is not (TutorialState.Done or TutorialState.DefaultDeck))
            TransitionManager.Instance?.CurrentTransition?.Trigger();
        switch (check.State)
        {
            case TutorialState.Done:
                GameDatabase.PlayerSettings.FinishTutorial = true;
                GameDatabase.SaveLater();
                CheckLeftBattle();
                break;
            // With OpeningSkip set in the data kept for a restart, the lessons are requested at
            // once. Without it, the next case shows the opening screen, which requests them itself
            // when it is through.
            case TutorialState.Unexecuted when GameEngineRestarter.SheadData.GetValue<bool>(RestartSharedData.HashKey.OpeningSkip):
                InstructionManager.StartRequest(check.TutoriaiId, SetupTutorial, true);
                break;
            case TutorialState.Unexecuted:
                var data = new ScreenData();
                // OpeningScreen reads the id under this same key, so both must change together.
                data.SetValue("tutorial_id", check.TutoriaiId);
                screenManager!.ChangeScreen(OpeningStateKey.OPENING_SCREEN, data, ScreenOption.None);
                break;
            case TutorialState.Executed:
                InstructionManager.ResumeRequest(check.TutoriaiId, SetupTutorial, true);
                break;
            case TutorialState.DefaultDeck:
                ShowDefaultDeckDialog();
                break;
        }
    }

    /// <summary>Lessons that go on in their battle are begun by that.</summary>
    private static void SetupTutorial()
    {
        if (InstructionManager.Instance is { InBattle: false } lessons)
            lessons.Setup();
    }

    /// <summary>
    /// Goes home if no battle exists. If one does, an agreement kept in BattleReturn leads straight
    /// back into its room; without that agreement the player is asked, and the callback given to
    /// the dialog leads home.
    /// </summary>
    private void CheckLeftBattle() => BattleConnectManager.Reconnect.TryReconnect(exists =>
    {
        var told = GameEngineRestarter.SheadData;
        var hasAgreed = told.GetValue<bool>(RestartSharedData.HashKey.BattleReturn);
        // Cleared whatever the result, so that an agreement counts for one check and cannot answer
        // a later one.
        told.SetValue(RestartSharedData.HashKey.BattleReturn, false);
        if (!exists)
            GoHome(null);
        else if (hasAgreed)
            BattleConnectManager.Reconnect.ReconnectRoom();
        else
            BattleConnectManager.Reconnect.ShowReconnectDialog(() => GoHome(null));
    });

    /// <summary>
    /// Lets go of the lessons' resources and takes the way through DownloadState, whose flags for
    /// the menu leave these out. The menu's data, which may be null, is carried along and reaches
    /// MenuState at the end.
    /// </summary>
    private void GoHome(StateData? menuData)
    {
        Game.Instance?.UnloadTutorialResources();
        nextStateTransition = new StateTransition(Const.StateConst.DOWNLOAD_STATE, DownloadStateData.GotoMenuDownload(Const.StateConst.MENU_STATE, menuData), true);
    }

    /// <summary>A player who has skipped the lessons, or has come back after their battle, has nothing loaded yet. A loading screen tells how that goes on.</summary>
    private void ShowDefaultDeckDialog()
    {
        // A loading screen that is already up is used further; a second one is not made. Either
        // way, the trigger below ends the wait.
        if (TransitionManager.Instance is { IsTransitioning: false } transitions)
            transitions.CreateLoadingScreenTransition(new TransitionSettings().WaitForTrigger());
        const InitializeFlags Needed = InitializeFlags.UpdateAllBundles | InitializeFlags.MasterData | InitializeFlags.GamePrefab | InitializeFlags.LoadCommonResources;
        GameEngine.Instance!.InitializeEngineSystems(Needed, _ =>
        {
            // The dialog opens in the callback of LoadCategory, since its category has to be
            // loaded first.
            if (screenManager?.DialogScreenManager is { } dialogs)
                dialogs.LoadCategory("Dialogs", _ => dialogs.ChangeScreen("DefaultDeckDialog", ScreenOption.OnScreen));
            TransitionManager.Instance?.CurrentTransition?.Trigger();
        });
    }
}
