/*
 * Offers help on the title: clearing the cache, an inquiry, data linkage and the news.
 * OnInitialize gives each button its callback, and both the close button and the background close
 * the menu. Only clearing the cache asks first, through AskToClearCache.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Game.Const;

/// <summary>What a player may need before the game has begun.</summary>
public sealed class StartScreenMenu : ScreenBase
{
    [Fill]
    private ButtonBase clearCacheButton;

    [Fill]
    private ButtonBase contactButton;

    [Fill]
    private ButtonBase dataLinkageButton;

    [Fill]
    private ButtonBase newsButton;

    [Fill]
    private ButtonBase closeButton;

    [Fill]
    private ButtonBase background;

    public override void OnInitialize(ScreenData screenData)
    {
        clearCacheButton.SetClickCallback(AskToClearCache);
        contactButton.SetClickCallback(InquiryConfirmDialog.OpenInquiry);
        dataLinkageButton.SetClickCallback(() => ScreenManager.DisplayDialog(DialogConst.DATA_LINKAGE_START_LINK_DIALOG, null, ScreenOption.OnScreen));
        newsButton.SetClickCallback(() => WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.Notice()));
        closeButton.SetClickCallback(CloseScreen);
        background.SetClickCallback(CloseScreen);
    }

    /// <summary>
    /// Builds a yes/no dialog and acts on its result. The cache is not cleared here: that is left
    /// to the kind of restart that is requested.
    /// </summary>
    private static void AskToClearCache()
    {
        var data = new ScreenData();
        data.SetValue("title_text", Localization.Get("Title/title_clear_cache_title"));
        data.SetValue("main_text", Localization.Get("Title/title_clear_cache_text"));
        data.SetValue("is_yes_destroy", false);
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(DialogConst.YES_NO_DIALOG, data, ScreenOption.OnScreen, result =>
        {
            // A missing result counts as a no, as does any answer but "Yes"; the game then simply
            // goes on.
            if (result.GetResultData()?.Result == "Yes")
                GameEngineRestarter.Restart(EngineRestartType.ClearCacheRestart);
        });
    }
}
