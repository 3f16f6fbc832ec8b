/*
 * Binds the home buttons and the rotating banner to the places they open. OnStarted calls
 * BindButtons; from there most dialogs go through ShowDialog, whole screens through ChangeScreen
 * and web pages through ShowPage. The present box and the notices act on the dialog's answer,
 * while the options dialog is given a method to call. Where an item decides the way, gotoScreen
 * picks the destination from its reward type. The notices and the serial code flag passed to
 * dialogs come from the server's answers, stored by Show.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Game.Const;
using Game.Items;

/// <content>Where the buttons lead.</content>
public sealed partial class HomeScreen
{
    [Fill]
    private ButtonBase NoticeButton;

    [Fill]
    private ButtonBase PresentBoxButton;

    [Fill]
    private ButtonBase SettingsButton;

    [Fill]
    private ButtonBase VersusButton;

    [Fill]
    private ButtonBase SingleButton;

    [Fill]
    private ButtonBase MissionButton;

    [Fill]
    private ButtonBase RankingButton;

    [Fill]
    private ButtonBase TreasureButton;

    [Fill]
    private ButtonBase BeginnerButton;

    /// <summary>The player's own rank.</summary>
    [Fill]
    private ButtonBase CenterButton;

    [Fill]
    private ButtonBase WatchButton;

    /// <summary>
    /// Does nothing where there is no web view manager.
    /// </summary>
    private static void ShowPage(string url) => WebViewManager.Instance?.DisplayWebpage(url);

    private static void OnBeginnerClicked() => ShowPage(GameUtility.WebviewURL.Beginner());

    private static void OnCenterClicked() => RankingDialog.Open(RankingId.Individual);

    private void BindButtons()
    {
        VersusButton.SetClickCallback(OnRoomButtonClicked);
        SingleButton.SetClickCallback(OnSoloBattleClicked);
        PresentBoxButton.SetClickCallback(OnPresentBoxClicked);
        SettingsButton.SetClickCallback(OnSettingsClicked);
        MissionButton.SetClickCallback(OnMissionClicked);
        RankingButton.SetClickCallback(OnRankingClicked);
        NoticeButton.SetClickCallback(OnNoticeClicked);
        BeginnerButton.SetClickCallback(OnBeginnerClicked);
        TreasureButton.SetClickCallback(OnTreasureClicked);
        CenterButton.SetClickCallback(OnCenterClicked);
        WatchButton.SetClickCallback(OnWatchClicked);
        // This adds a handler where the lines above set a callback, so binding twice would handle
        // each banner click twice.
        RotationBanner.BannerClickEvent += OnRotationBannerClicked;
    }

    private void ShowDialog(string name, ScreenData? data = null, Action<ScreenResultBase>? answered = null) =>
        ScreenManager.DisplayDialog(name, data, ScreenOption.OnScreen, answered);

    private void OnRoomButtonClicked() => ShowDialog(DialogConst.VERSUS_BATTLE_DIALOG_TOP);

    /// <summary>
    /// The flag is read at the click, so the dialog gets the value of the latest answer, or false
    /// before the first one.
    /// </summary>
    private void OnSoloBattleClicked() => ShowDialog(DialogConst.SOLO_BATTLE_DIALOG, ScreenData.Of(("HasActiveSerialCode", hasActiveSerialCode)));

    private void OnPresentBoxClicked() =>
        ScreenManager.DialogScreenManager?.ChangeScreen("PresentBoxDialog", MenuManager.Instance?.SetCloakActionScreenData(null), ScreenOption.UseMask, result =>
        {
            // Leads on only when the answer is Yes and its data holds an item under "goto"; any
            // other answer leaves the player at home.
            if (result.GetDialogResult() is { Result: DialogResult.Yes, Data: { } data } && data.GetValue<Item>("goto") is { } item)
                gotoScreen(item.RewardType);
        });

    private void OnSettingsClicked()
    {
        var data = new ScreenData();
        data.SetValue("hasActiveSerialCode", hasActiveSerialCode);
        // Hands over the method itself, so the dialog can lead the player on while this screen
        // keeps the choice of destination.
        data.SetValue<Action<ItemlistItemData>>("gotoAction", gotoAction);
        ShowDialog("GameOptionDialog", data);
    }

    private void OnNoticeClicked()
    {
        var data = ScreenData.Of(("data", noticeData));
        // Falls back to the bare data where there is no menu manager, so the notices reach the
        // dialog either way.
        ShowDialog("NoticeDialog", MenuManager.Instance?.SetCloakActionScreenData(data) ?? data, result =>
        {
            // Yes loads the home data again, here with a mask, unlike the requests on loading and
            // on a change of language.
            if (result.GetDialogResult()?.Result == DialogResult.Yes)
                homeAPIRequest(true);
        });
    }

    private void OnMissionClicked() => ScreenManager.DialogScreenManager?.ChangeScreen(DialogConst.MISSION_DIALOG, ScreenOption.UseMask);

    private void OnRankingClicked() => ScreenManager.ChangeScreen(ScreenConst.RANKING, ScreenOption.UseTransition);

    private void OnWatchClicked() => ShowDialog("WatchingDialog");

    private void OnTreasureClicked() => ShowDialog("TreasureMainDialog");

    private void OnRotationBannerClicked(BannerData banner)
    {
        Log.Info($"[HomeScreen]: {banner.Url}");
        // A web view banner without a URL matches no case, so the click is logged and nothing
        // opens.
        switch ((HomeBannerType)banner.Type)
        {
            case HomeBannerType.WebView when banner.Url is { } url:
                ShowPage(url);
                break;
            case HomeBannerType.Shop:
                ScreenManager.ChangeScreen(ScreenConst.SHOP, ScreenOption.UseTransition);
                break;
            case HomeBannerType.Mission:
                OnMissionClicked();
                break;
        }
    }

    /// <summary>
    /// Accepts null, which leads nowhere.
    /// </summary>
    private void gotoAction(ItemlistItemData? item)
    {
        if (item is not null)
            gotoScreen(item.RewardType);
    }

    /// <summary>Leads to where something of a kind is used.</summary>
    private void gotoScreen(RewardType rewardType)
    {
        // Reward types not listed here leave the player where they are. A PackTicket, for
        // instance, leads to the shop, and a Key to the treasure dialog.
        switch (rewardType)
        {
            case RewardType.Card or RewardType.Shield:
                ScreenManager.ChangeScreen(ScreenConst.CARD, ScreenOption.UseTransition);
                break;
            case RewardType.Title or RewardType.Plate:
                ShowDialog("Profile");
                break;
            case RewardType.FreeCrystal or RewardType.Crystal or RewardType.PackTicket:
                ScreenManager.ChangeScreen(ScreenConst.SHOP, ScreenOption.UseTransition);
                break;
            case RewardType.Medal:
                ScreenManager.ChangeScreen(ScreenConst.SEARCH, ScreenOption.UseTransition);
                break;
            case RewardType.TreasureBox or RewardType.Key:
                OnTreasureClicked();
                break;
        }
    }
}
