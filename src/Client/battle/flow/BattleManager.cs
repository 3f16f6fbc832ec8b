using Brannock.StateManagement;
using Engine;
using Game.Const;
using Game.Events;
using Game.States;
using Requests;

namespace Game.Battle;

/// <summary>The battle that is being fought. It plays each step at once and answers it.</summary>
public sealed class BattleManager : SingletonComponent<BattleManager>, IServerMessageListener
{
    private const int FirstHeartbeat = 5;

    private readonly BattleSharedData sharedData = new();
    private readonly ObservableValue<int> turn = new(1);
    private readonly ObservableValue<int> playTime = new(0);
    private readonly ObservableValue<BattleEnvironment> environment = new(BattleEnvironment.Night);
    private readonly ObservableValue<BattleFlowState> currentFlowState = new(BattleFlowState.SetSummon);
    private Timer? heartbeat;
    private BattleEventData? latestStep;
    private int lockCount;

    public event Action? OnBattlePreparationComplete;

    /// <summary>A player shows an emote: their number in the battle, and the emote.</summary>
    public event Action<int, int>? EmoteShown;

    /// <summary>Null outside of battles.</summary>
    public static BattleSharedData? SharedData => Instance?.sharedData;

    public bool CanReceiveEvents => true;

    /// <summary>Whether the battle has begun.</summary>
    public bool IsLoaded { get; private set; }

    public IBattlePlayerController Players { get; private set; } = new BattlePlayerController();

    public ReadOnlyValue<int> Turn => turn;

    public ReadOnlyValue<BattleEnvironment> Environment => environment;

    public ReadOnlyValue<BattleFlowState> CurrentFlowState => currentFlowState;

    /// <summary>Whole seconds that are left for the player's choice.</summary>
    public ReadOnlyValue<int> PlayTime => playTime;

    /// <summary>False in battles against the computer.</summary>
    public bool IsPlayTimeLimit { get; private set; } = true;

    /// <summary>Whether the result has come.</summary>
    public bool IsBattleEnd { get; private set; }

    public BattleProfileData ProfileData { get; set; } = new();

    public BattleWatchingController Watching { get; } = new();

    public BattleLog BattleLog { get; } = new();

    [Fill]
    public BattleArea BattleArea { get; set; } = new();

    public bool Initialized => IsLoaded;

    /// <summary>Gives the battle up for lost and goes back to the title.</summary>
    public static void LeaveToTop()
    {
        BattleConnectManager.Leave();
        GameEngineRestarter.Restart(EngineRestartType.Default);
    }

    public static void Givup() => RequestBuilder.Battle?.Giveup();

    /// <summary>Leaves the connection and the battle for a screen of the menu or of the opening.</summary>
    public static void Leave(string screenName, string stateName)
    {
        BattleConnectManager.Leave();
        ChangeState(stateName, stateName switch
        {
            StateConst.MENU_STATE => new MenuStateData(screenName),
            StateConst.OPENING_STATE => new OpeningStateData(screenName),
            _ => null,
        });
    }

    public static void DebugLeave() => Leave(ScreenConst.HOME, StateConst.MENU_STATE);

    public static void BackToHome(MenuStateData stateData) => ChangeState(StateConst.MENU_STATE, stateData);

    /// <summary>Goes to the story in order to fight the same battle again.</summary>
    public static void IllBeBack(int battleScenarioId)
    {
        var data = new StoryStateData(battleScenarioId, false, false);
        data.SetReBattle();
        ChangeState(StateConst.STORY_STATE, data);
    }

    public void BackToStory(int battleScenarioId, bool isStoryClear, bool isStoryFirstClear)
    {
        var data = new StoryStateData(battleScenarioId, isStoryClear, isStoryFirstClear);
        data.SetBattleStoryData(ProfileData.StoryBattle);
        data.SetRewards(ProfileData.Battle?.Rewards);
        ChangeState(StateConst.STORY_STATE, data);
    }

    public void OnTurnChanged(int newTurn) => turn.Value = newTurn;

    public void OnEnvironmentChange(BattleEnvironment time) => environment.Value = time;

    public void ChangeFlowState(BattleFlowState state) => currentFlowState.Value = state;

    public void BattleEnd() => IsBattleEnd = true;

    public void SetupPlayers(IBattlePlayerController playerController) => Players = playerController;

    /// <summary>Holds the steps back while history is told again; the end of the history lets the last of them be played.</summary>
    public void Lock() => lockCount++;

    public void ReceiveEvent(StateEventData eventData)
    {
        switch (eventData)
        {
            case InitializeBattleEventData start:
                InitializeBattle(start.StartPhase, true);
                return;
            case BattleStepWaitEventData wait when Players.IsSelf(wait.ActionUserId):
                latestStep = null;
                return;
            case BattleUnlockEventData:
                lockCount = Math.Max(0, lockCount - 1);
                break;
            case BattleEventData { BattleEventCode: not (GameBattleEvent.BattleReady or GameBattleEvent.PlayerFinishedPlacing or GameBattleEvent.EffectCompleteMessage) } step:
                latestStep = step;
                break;
        }

        if (latestStep is null || lockCount > 0)
            return;
        Answer(latestStep);
        latestStep = null;
    }

    public void Reloading(BattleRequestData battleRequestData)
    {
        OnEnvironmentChange(battleRequestData.Time);
        OnTurnChanged(battleRequestData.Turn);
        Players.ReloadDeck();
    }

    public void InitializeBattle(string startPhaseName, bool isShowStartDisplay)
    {
        OnBattlePreparationComplete?.Invoke();
        IsLoaded = true;
        IsPlayTimeLimit = !BattleConnectManager.IsSolo;
        if (!Watching.IsWatching)
            StartHeartbeat(FirstHeartbeat);
    }

    /// <summary>Tells the server every so many seconds that the player is still there.</summary>
    public void StartHeartbeat(int interval)
    {
        heartbeat?.Dispose();
        heartbeat = Timer.Every(interval, () => RequestBuilder.Battle?.CheckHartbeatSendData(), this, true);
    }

    /// <summary>Asks for the next message of a watched battle after a while.</summary>
    public void WaitWatching(int milliSec) =>
        Timer.After(milliSec / 1000.0, () => RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingNextResponse, true, true), this, true);

    public void ShowEmote(int playerId, int emoteId) => EmoteShown?.Invoke(playerId, emoteId);

    /// <summary>Leaves a connection that is no longer to be trusted, and tells the player.</summary>
    public void ConfirmRefresh(string errorCode)
    {
        heartbeat?.Dispose();
        BattleConnectManager.Leave();
        BattleDialogs.Error("Error/connect_error_title", BattleDialogs.WithCode("Error/connect_error_main", errorCode));
    }

    private static void ChangeState(string stateName, StateData? data) => GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(stateName, data));

    private static void Answer(BattleEventData step)
    {
        if (RequestBuilder.Battle is not { } requests)
            return;
        if (step.BattleEventCode == GameBattleEvent.TargetPlacingStep)
            requests.TargetPlacingStepComplete(step.SendActionCode, [], null, null, []);
        else if (step.GetData<SkillTargetReceiveData>()?.Skill?.Target is { PossibleTargets: { } targets } choice)
            requests.SendSkillTarget(step.SendActionCode, [.. targets.Take(choice.Limit)]);
        else if (step.GetData<SelectUnitActionReceiveData>()?.ActionSelect is { Selectable: [var first, ..] })
            requests.SelectActionStepComplete(step.SendActionCode, first.SkillId);
        else
            requests.SimpleMessage(step.SendActionCode, true, true);
    }
}
