/*
 * Hosts the story screen and leaves it when an event names somewhere to go. OnInitialize looks up
 * the main ScreenManager, and OnInitializeComplete then opens the story screen on it. OnEvent does
 * not change state itself: it only records the way on in nextStateTransition.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Game.Const;
using Game.Events;

namespace Game.States;

/// <summary>The story, with its scenes and the battles between them.</summary>
public sealed class StoryState : GameStateBase
{
    private ScreenManager? screenManager;

    protected override bool IsCustomLoadingDone => screenManager is { IsLoadingDone: true };

    /// <summary>
    /// A ReconnectGameStartEventData is also a GameStartEventData, so it has to be ruled out by
    /// name. Like an event of another kind, it leaves a transition that is already waiting as it
    /// was.
    /// </summary>
    public override void OnEvent(StateEventData eventData) => nextStateTransition = eventData switch
    {
        RequestStateChange request => new StateTransition(request.StateName, request.StateData),
        GameStartEventData start and not ReconnectGameStartEventData => BehindTrigger(StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start)),
        _ => nextStateTransition,
    };

    protected override void OnCreated() => GameLog.Output("## Story State ##");

    protected override void OnInitialize(StateData? stateData)
    {
        screenManager = ScreenManager.Main;
        if (screenManager is null)
            GameLog.Output("[StoryState] : Cannot find ScreenManager!");
    }

    protected override void OnInitializeComplete(StateData? stateData)
    {
        var data = new ScreenData();
        if (stateData is StoryStateData outcome)
            data.SetValue(StoryStateKey.StateData, outcome);
        screenManager?.ChangeScreen(StoryStateKey.StoryScreen, data, ScreenOption.None);
    }
}
