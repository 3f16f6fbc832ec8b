/*
 * Loads the watchable battles before the dialog opens, then keeps the list current in two ways.
 * Reload fetches it anew and shows it from the top, while LiveList calls Follow to merge changes
 * in without moving the list. Both replace battleList, which the next merge starts from.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

namespace Game.Watching;

/// <summary>The battles that others are fighting just now. Its first opening explains how to watch them.</summary>
public sealed class WatchingDialog : CommonDialog
{
    private const string Tutorial = "WatchingHomeTutorialScreen";

    [Fill] private ButtonBase tutorialButton;
    [Fill] private WatchingScroller ScrollView;
    private WatchingBattleData[] battleList = [];
    private LiveList live;

    /// <summary>
    /// Finishes loading on failure too, so the dialog still opens, with the empty list that
    /// battleList starts as.
    /// </summary>
    public override void StartLoading(ScreenData screenData) => Request(FinishLoading, FinishLoading);

    public void Reload() => Request(() => ScrollView.Refresh(battleList), null);

    protected override void onStart()
    {
        ScrollView.Initialize(battleList);
        live = new LiveList(ScrollView, Follow);
        tutorialButton.SetClickCallback(() => SimpleTutorialScreen.Show(Tutorial));
        SimpleTutorialScreen.ShowOnce(
            Tutorial, GameDatabase.PlayerSettings.FinishWatchingHomeTutorial, _ => GameDatabase.PlayerSettings.FinishWatchingHomeTutorial = true);
    }

    private void Request(Action onLoaded, Action? onFailure) => new ApiCall(GameUrlBuilder.Room.Watchable()) { Owner = this, OnFailure = onFailure }.Send<WatchingData>(record =>
    {
        battleList = record.Battles;
        onLoaded();
    });

    private void Follow() => new ApiCall(GameUrlBuilder.Room.Watchable()) { Owner = this, IsQuietOffline = true }.Send<WatchingData>(record =>
    {
        // Battles are matched by room id, so the old list must be passed in before it is
        // overwritten.
        battleList = [.. live.Arrange(battleList, record.Battles, battle => battle.RoomId)];
        ScrollView.Refresh(battleList, isFromFirst: false);
    });
}
