using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

namespace Game.Watching;

/// <summary>Both players of a battle; the player chooses from whose side to watch it.</summary>
public sealed class WatchingDetailDialog : CommonDialog
{
    public const string ScreenDataKey = "watching_data";

    [Fill] private WatchingBattleUpdater battleUpdater;

    public static ScreenData CreateScreenData(WatchingBattleData battle) => ScreenData.Of((ScreenDataKey, battle));

    protected override void onStart()
    {
        battleUpdater.ConnectEvent += (roomId, openId, battleType) => BattleConnectManager.Watching.Connect(roomId, openId, battleType, BackToList);
        if (ScreenData.GetValue<WatchingBattleData>(ScreenDataKey) is { } battle)
            battleUpdater.UpdateData(battle);
    }

    /// <summary>The list is out of date.</summary>
    private void BackToList() => CloseScreen(() => (ScreenManager.ActiveScreen as WatchingDialog)?.Reload());
}
