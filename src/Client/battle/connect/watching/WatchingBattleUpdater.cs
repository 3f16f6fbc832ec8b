using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Requests.Http;

namespace Game.Watching;

/// <summary>Shows a battle and its players, as a row of the list or in detail.</summary>
public sealed class WatchingBattleUpdater : AdvScrollUpdaterBase
{
    [Fill] private List<WatchingBattlePlayer> players = [];
    [Fill] private Label startDateText, battleTypeText;

    /// <summary>Only a row has one; it opens the details.</summary>
    [Fill] private ButtonBase? watchingStartButton;

    /// <summary>The player wants to watch a room from the side of this open id.</summary>
    public event Action<long, string, BattleType>? ConnectEvent;

    public void UpdateData(WatchingBattleData battle)
    {
        startDateText.Text = GameTimeUtils.UTCtoLocal(battle.StartDate, "yyyy/M/d HH:mm");
        battleTypeText.Text = BattleTypeNames.Of(battle.BattleType);
        watchingStartButton?.SetClickCallback(() => ScreenManager.Main?.DisplayDialog("WatchingDetailDialog", WatchingDetailDialog.CreateScreenData(battle), ScreenOption.OnScreen), true);
        if (players.Count != battle.Users.Length)
        {
            Log.Error($"[WatchingBattleUpdater]: Room {battle.RoomId} has {battle.Users.Length} players, but there is place for {players.Count}.");
            return;
        }

        foreach (var (view, user) in players.Zip(battle.Users))
        {
            view.UpdatePlayer(user);
            view.SetWatchButtonCallback(openId => Confirm(battle, openId));
        }
    }

    protected override void onUpdate(int index, AdvScrollData scrollData) => UpdateData(scrollData.GetData<WatchingBattleData>(index)!);

    private void Confirm(WatchingBattleData battle, string openId) => ConfirmDialog.ShowWatchingConfirmDialog(answer =>
    {
        if (answer.GetDialogResult()?.Result == DialogResult.Yes)
            ConnectEvent?.Invoke(battle.RoomId, openId, battle.BattleType);
    });
}
