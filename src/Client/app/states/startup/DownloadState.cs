/*
 * Prepares the engine systems that its data names, then connects to a battle or moves to the next
 * state. OnInitialize calls Download, whose result comes back to OnDownloaded; after a failure,
 * Download is handed to the error handler as a callback. For a battle, OnDownloaded sets no
 * transition: OnEvent does so when a GameStartEventData arrives.
 */
using Brannock.StateManagement;
using Brannock.Transitions;
using Brannock.UI;
using Engine;
using Game.Events;

namespace Game.States;

/// <summary>Makes ready what the way ahead needs, and then goes it.</summary>
public sealed class DownloadState : GameStateBase
{
    private DownloadStateData stateData;
    private UIMode? oldUIMode;

    public override void OnEvent(StateEventData eventData)
    {
        if (eventData is GameStartEventData start)
            nextStateTransition = BehindTrigger(Const.StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start));
        else
            HandleRequestStateChange(eventData, out nextStateTransition, false);
    }

    protected override void OnInitialize(StateData? stateData)
    {
        if (!IsTransitioning)
            TransitionManager.Instance?.CreateLoadingScreenTransition(new TransitionSettings().WaitForTrigger());
        // Missing or foreign data means the download for the menu. The field must be set before
        // Download, which reads its flags.
        this.stateData = stateData as DownloadStateData ?? DownloadStateData.GotoMenuDownload(Const.StateConst.MENU_STATE, null);
        if (UIManager.Mode != UIMode.Primary)
        {
            oldUIMode = UIManager.Mode;
            UIManager.Instance!.ChangeButtonMode(UIMode.Primary);
        }

        Download();
    }

    private void Download() => GameEngine.Instance!.InitializeEngineSystems(stateData.InitializeFlags, OnDownloaded);

    private void OnDownloaded(bool isSuccess)
    {
        if (!isSuccess)
        {
            Log.Error("[DownloadState]: ダウンロードは失敗しました");
            ApiCommonErrorHandler.Tell(0, null, Download, () => { });
            return;
        }

        // A reconnect goes before a scenario: with BattleScenarioId 5 and IsReconnect true,
        // AutoReconnect runs and the 5 is not used.
        if (stateData.IsReconnect)
            BattleConnectManager.Reconnect.AutoReconnect();
        else if (stateData.BattleScenarioId is { } scenarioId)
            BattleConnectManager.Solo.Connect(scenarioId);
        else
            nextStateTransition = new StateTransition(stateData.NextState, stateData.NextStateData, IsTransitioning);
        if (oldUIMode is { } mode)
            UIManager.Instance!.ChangeButtonMode(mode);
    }
}
