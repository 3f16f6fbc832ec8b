/*
 * Runs the menu on the main ScreenManager, beginning with the home screen. OnInitialize finds the
 * manager, OnInitializeComplete opens the screen and lets the waiting transition finish, and
 * OnEvent turns events into transitions or hands them to the screens.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;
using Game.Events;

namespace Game.States;

/// <summary>The menu with all its screens; the home screen comes first.</summary>
public sealed class MenuState : GameStateBase
{
    private ScreenManager? screenManager;

    protected override bool IsCustomLoadingDone => screenManager is { IsLoadingDone: true };

    public override void OnEvent(StateEventData eventData)
    {
        // A request for another state ends here; the screens get the other events, a game start
        // among them.
        if (HandleRequestStateChange(eventData, out nextStateTransition, false))
            return;
        if (eventData is GameStartEventData start)
            nextStateTransition = new StateTransition(Const.StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start), new TransitionSettings().WaitForTrigger());
        screenManager?.ReceiveEvent(eventData);
    }

    protected override void OnCreated() => GameLog.Output("## Menu State ##");

    protected override void OnInitialize(StateData? stateData)
    {
        MorvekScenraAssetBundleLoader.IsTutorial = false;
        screenManager = ScreenManager.Main;
        if (screenManager is null)
            Log.Error("[MenuState]: ScreenManagerを見つけられません");
    }

    protected override void OnInitializeComplete(StateData? stateData)
    {
        if (screenManager is null)
            return;
        var data = new ScreenData();
        // The data goes along only if a boot flag is set: isBootSoloNpc alone makes IsBootSolo
        // true, while a StartScreen alone passes nothing on.
        if (stateData is MenuStateData { IsBootSolo: true } or MenuStateData { IsBootVersus: true })
        {
            data.SetValue(MenuStateKey.StateData, (MenuStateData)stateData);
            screenManager.SetInitializeScreenData(data);
        }

        screenManager.ChangeScreen(Const.ScreenConst.HOME, data, ScreenOption.None);
        TransitionManager.Instance?.CurrentTransition?.Trigger();
    }
}
