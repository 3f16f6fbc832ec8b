using Brannock.StateManagement;
using Engine;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>The battle that is being fought. It plays each step at once and answers it.</summary>
public sealed class BattleManager : SingletonComponent<BattleManager>, IServerMessageListener
{
    private const int FirstHeartbeat = 5;

    private readonly BattleSharedData sharedData = new();
    private Timer? heartbeat;
    private BattleEventData? latestStep;
    private int lockCount;

    /// <summary>A player shows an emote: his number in the battle, and the emote.</summary>
    public event Action<int, int>? EmoteShown;

    /// <summary>Null outside of battles.</summary>
    public static BattleSharedData? SharedData => Instance?.sharedData;

    public bool CanReceiveEvents => true;

    /// <summary>Whether the battle has begun.</summary>
    public bool IsLoaded { get; private set; }

    public IBattlePlayerController? Players { get; private set; }

    public BattleWatchingController Watching { get; } = new();

    public List<BattleLogData> BattleLog { get; } = [];

    /// <summary>Gives the battle up for lost and goes back to the title.</summary>
    public static void LeaveToTop()
    {
        BattleConnectManager.Leave();
        GameEngineRestarter.Restart(EngineRestartType.Default);
    }

    public void SetupPlayers(IBattlePlayerController playerController) => Players = playerController;

    /// <summary>Holds the steps back while history is told again; the end of the history lets the last of them be played.</summary>
    public void Lock() => lockCount++;

    public void ReceiveEvent(StateEventData eventData)
    {
        switch (eventData)
        {
            case InitializeBattleEventData:
                InitializeBattle();
                return;
            case BattleStepWaitEventData wait when wait.ActionUserId == Players?.Self?.PlayerBattleId:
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

    public void InitializeBattle()
    {
        IsLoaded = true;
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
        BattleErrors.ShowConnectError(errorCode);
    }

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
