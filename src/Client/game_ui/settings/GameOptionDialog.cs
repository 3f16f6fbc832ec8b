/*
 * Serves as a menu whose buttons lead to other dialogs or to web pages. StartLoading takes two
 * values from the opener: whether the serial code button shows, and the action that receives a
 * chosen item. onStart then gives each button its click callback, which goes through the small
 * Open helpers or InquiryConfirmDialog. Only the item list is opened with a callback, as its
 * result can close this dialog and pass the item on to gotoAction.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Game.Const;
using Pages = GameUtility.WebviewURL;

/// <summary>Leads to everything beside the game itself: settings, records, help and notices.</summary>
public sealed class GameOptionDialog : CommonDialog
{
    private Action<ItemlistItemData>? gotoAction;

    [Fill]
    private ButtonBase BattleHistoryButton;

    [Fill]
    private ButtonBase ItemListButton;

    [Fill]
    private ButtonBase EnvironmentSettingsButton;

    [Fill]
    private ButtonBase DataTransferButton;

    [Fill]
    private ButtonBase CreditButton;

    [Fill]
    private ButtonBase HelpButton;

    [Fill]
    private ButtonBase InquiryButton;

    [Fill]
    private ButtonBase InviteFriendButton;

    [Fill]
    private ButtonBase BattleRuleButton;

    [Fill]
    private ButtonBase SerialCodeButton;

    [Fill]
    private ButtonBase LicenseButton;

    [Fill]
    private ButtonBase PolicyButton;

    [Fill]
    private ButtonBase TorihikiButton;

    [Fill]
    private ButtonBase KessaiButton;

    /// <summary>
    /// FinishLoading comes last, so that the button's visibility and gotoAction are in place before
    /// the dialog reports itself loaded.
    /// </summary>
    public override void StartLoading(ScreenData screenData)
    {
        SerialCodeButton.SetActive(screenData.GetValue<bool>("hasActiveSerialCode"));
        gotoAction = screenData.GetValue<Action<ItemlistItemData>>("gotoAction");
        FinishLoading();
    }

    protected override void onStart()
    {
        BattleHistoryButton.SetClickCallback(() => Open(DialogConst.BATTLE_HISTORY_DIALOG));
        ItemListButton.SetClickCallback(OpenItemList);
        EnvironmentSettingsButton.SetClickCallback(() => Open("GameSettingsDialog"));
        DataTransferButton.SetClickCallback(() => Open("DataLinkagSettingsDialog"));
        CreditButton.SetClickCallback(() => OpenPage(Pages.Credit()));
        HelpButton.SetClickCallback(() => OpenPage(Pages.Help()));
        InquiryButton.SetClickCallback(() => InquiryConfirmDialog.Open(ScreenManager));
        InviteFriendButton.SetClickCallback(() => Open("InviteFriendDialog"));
        BattleRuleButton.SetClickCallback(() => OpenPage(Pages.BattleRule()));
        SerialCodeButton.SetClickCallback(() => Open("SerialCodeDialog"));
        LicenseButton.SetClickCallback(() => Open("LicenseDialog"));
        PolicyButton.SetClickCallback(() => OpenPolicy("Entry/entry_5", "Entry/entry_13"));
        TorihikiButton.SetClickCallback(() => OpenPolicy("Shop/shop_torihiki_title", "Shop/shop_torihiki_info"));
        KessaiButton.SetClickCallback(() => OpenPolicy("Shop/shop_kessai_title", "Shop/shop_kessai_info"));
    }

    /// <summary>
    /// Without a WebViewManager instance the click does nothing.
    /// </summary>
    private static void OpenPage(string url) => WebViewManager.Instance?.DisplayWebpage(url);

    /// <summary>
    /// The dialog is chosen by a plain string, so the compiler can't catch a wrong name. Without a
    /// callback the dialog's result is not looked at here.
    /// </summary>
    private void Open(string dialog, ScreenData? data = null, Action<ScreenResultBase>? callback = null) =>
        ScreenManager.DisplayDialog(dialog, data, ScreenOption.OnScreen, callback);

    /// <summary>
    /// Takes localization terms, not finished texts. They are looked up at the click, so the policy
    /// appears in the language that is current then.
    /// </summary>
    private void OpenPolicy(string titleTerm, string textTerm) =>
        Open("PolicyDialog", ScreenData.Of(("title", Localization.Get(titleTerm)), ("text", Localization.Get(textTerm))));

    private void OpenItemList() => Open("ItemlistDialog", callback: result =>
    {
        // A list that ends without a dialog result, data or "item" leaves this dialog open.
        if (result.GetDialogResult()?.Data?.GetValue<ItemlistItemData>("item") is not { } item)
            return;
        SetPopupType(PopupType.None);
        CloseScreen();
        // Runs after CloseScreen has been called, so the opener's action starts once this dialog
        // has been told to close. Without an action, choosing an item only closes the dialog.
        gotoAction?.Invoke(item);
    });
}
