using Brannock.StateManagement;
using Engine;
using Game.Events;

namespace Game.Battle;

// The way of the server's messages to the phases.
public sealed partial class BattleManager : IServerMessageListener, IStateHandler<PhaseStateBase>
{
    private readonly StateMachine<PhaseStateBase> stateMachine;

    /// <summary>What has come for phases that are not the current one, in order of arrival.</summary>
    private readonly Dictionary<string, Queue<StateEventData>> waitStateEventDict = [];

    /// <summary>The templates of the phases, named as the server names them.</summary>
    [Fill]
    private PhaseStateBase[] BattlePhases = [];

    private int lockCount;

    /// <summary>A step has been played, and its answer is about to leave.</summary>
    public event Action<BattleStepBase>? StepEnded;

    public bool CanReceiveEvents => true;

    /// <summary>Whether there is a phase.</summary>
    public bool Initialized => stateMachine.IsStarted;

    /// <summary>Whether history is being told, whose steps are not played.</summary>
    public bool IsLock => lockCount > 0;

    /// <summary>The step of the latest message, be it ended or not.</summary>
    public BattleStepBase? CurrentStep => stateMachine.CurrentState?.Step;

    public void Lock() => lockCount++;

    public void Unlock() => lockCount = Math.Max(0, lockCount - 1);

    public void ReceiveEvent(StateEventData eventData)
    {
        Log.Info($"battle event receive {eventData.EventType}");
        switch (eventData)
        {
            case InitializeBattleEventData start:
                InitializeBattle(start.StartPhase, true);
                ReloadCards();
                break;
            case RequestPhaseChangeData change:
                ChangePhase(change);
                break;
            case BattleEventData step:
                Deliver(step.GetRawMessage().Battle?.NextPhase ?? "", step);
                break;
            case BattleStepWaitEventData wait:
                Deliver(wait.NextPhase, wait);
                break;
            case BattleUnlockEventData unlock:
                Deliver(unlock.NextPhase, unlock);
                break;
        }
    }

    public PhaseStateBase? CreateState(string stateName)
    {
        if (Array.Find(BattlePhases, phase => phase.Name == stateName) is not { } template)
        {
            Log.Error($"[StateMachine]: Could not find state: {stateName}");
            return null;
        }

        var phase = (PhaseStateBase)template.CopyObject(SceneObject);
        phase.SceneObject.Name = stateName;
        return phase;
    }

    public string GetDefaultScene(string stateName) => "";

    public void DestroyState(PhaseStateBase state) => state.SceneObject.Destroy();

    internal void OnStepEnded(BattleStepBase step) => StepEnded?.Invoke(step);

    protected override void OnUpdated() => DeliverParked();

    private void ChangePhase(RequestPhaseChangeData change)
    {
        Log.Info($"battle event receive phase change {change.NextPhase}");
        if (!stateMachine.IsStarted)
        {
            stateMachine.SetStartState(PhaseStateBase.TransitionTo(change.NextPhase, null));
            return;
        }

        // As after every resume, where the first message names the phase again.
        if (change.NextPhase == stateMachine.CurrentStateName)
            Log.Warning($"[BattleController]: PhaseChange requested, but nextPhase and current phase is the same: {change.NextPhase}");
        stateMachine.ReceiveEvent(change);
        stateMachine.Update();
    }

    private void Deliver(string phase, StateEventData eventData)
    {
        if (phase == stateMachine.CurrentStateName)
        {
            // Nothing overtakes what has come before it.
            DeliverParked();
            stateMachine.ReceiveEvent(eventData);
            return;
        }

        if (!waitStateEventDict.TryGetValue(phase, out var parked))
            waitStateEventDict[phase] = parked = new Queue<StateEventData>();
        parked.Enqueue(eventData);
    }

    private void DeliverParked()
    {
        if (!waitStateEventDict.Remove(stateMachine.CurrentStateName, out var parked))
            return;
        foreach (var eventData in parked)
            stateMachine.ReceiveEvent(eventData);
    }
}
