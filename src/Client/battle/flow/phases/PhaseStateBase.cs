using Brannock.StateManagement;
using Engine;
using Game.Events;

namespace Game.Battle;

/// <summary>A part of a turn, named as the server names it. It makes one step for each message, and never chooses its successor.</summary>
public abstract class PhaseStateBase : Component, IStateBase
{
    private StateTransition? nextPhase;

    public SceneObject StateObject => SceneObject;

    public bool IsDone => true;

    /// <summary>That of the latest message.</summary>
    public BattleStepBase? Step { get; private set; }

    /// <summary>The line by which the log shows that the phase has begun.</summary>
    protected abstract string Heading { get; }

    protected virtual string UnknownEventText => "Received Unkown BattleEvent";

    private static BattleManager Battle => BattleManager.Instance!;

    /// <summary>The server waits for the new phase's step, so the change waits for no loading screen.</summary>
    public static StateTransition TransitionTo(string phase, PhaseStateData? phaseData) => new(phase, phaseData, noTransition: true);

    public void Initialize(StateData? data) => Log.Info(Heading);

    public void OnExit() => Step?.Abandon();

    public StateTransition? NextState() => nextPhase;

    public void SetNextPhase(string phase, PhaseStateData? phaseData) => nextPhase = TransitionTo(phase, phaseData);

    public void OnEvent(StateEventData eventData)
    {
        switch (eventData)
        {
            case BattleEventData { BattleEventCode: GameBattleEvent.PlayerFinishedPlacing or GameBattleEvent.EffectCompleteMessage } answer:
                // An answer that the server passes on is no step. The running one goes on, unless the server has the player's own answer to it.
                if (!Battle.Watching.IsWatching)
                    Step?.Wait(new BattleStepWaitEventData(Name, answer.ActionUserId));
                break;
            case BattleEventData step:
                OnBattleEvent(step);
                break;
            case RequestPhaseChangeData change:
                SetNextPhase(change.NextPhase, null);
                break;
            case BattleStepWaitEventData wait:
                Step?.Wait(wait);
                break;
            case BattleUnlockEventData:
                OnUnlockEvent();
                break;
        }
    }

    /// <summary>For the phases in which skills are used.</summary>
    protected static BattleStepBase? CreateSkillStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.SkillTargetStep => new SkillTargetStep(eventData),
        GameBattleEvent.SkillInvokeStep => new SkillInvokeStep(eventData),
        GameBattleEvent.SkillEndCheck => new SkillEndCheckStep(eventData),
        _ => null,
    };

    /// <summary>Null for what does not belong to this phase.</summary>
    protected abstract BattleStepBase? CreateStep(BattleEventData eventData);

    protected override void OnUpdated() => Step?.Update();

    private void OnBattleEvent(BattleEventData eventData)
    {
        // The result ends the battle in any phase, and in the middle of its history too.
        var isResult = eventData.BattleEventCode == GameBattleEvent.BattleResult;
        if ((isResult ? new BattleResultStep(eventData) : CreateStep(eventData)) is not { } step)
        {
            // A battle starts with a placing's message also where it begins in another phase.
            if (Step is not null || eventData.BattleEventCode != GameBattleEvent.TargetPlacingStep)
                Log.Error($"[{Name}]: {UnknownEventText}: {eventData.BattleEventCode}");
            Step?.Abandon();
            Step = null;
            return;
        }

        Step?.Abandon();
        Step = step;
        if (isResult || !Battle.IsLock)
            step.Begin();
    }

    private void OnUnlockEvent()
    {
        Log.Info("Battle UnlockEvent Receive");
        Battle.Unlock();
        if (!Battle.IsLock)
            Step?.Begin();
    }
}
