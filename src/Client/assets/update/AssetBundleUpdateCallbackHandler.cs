/*
 * Connects an update to the UI. OnBeforeDownload keeps the controller and opens a yes/no dialog,
 * and Answer passes the player's choice to that controller. Once the downloads are ordered, their
 * loaders feed the loading progress, and the final result goes to onUpdateComplete.
 */
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Update;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;

/// <summary>Asks the player before an update downloads anything, and shows how far it is.</summary>
public sealed class AssetBundleUpdateCallbackHandler(LoadingProgress loadingProgress, Action<GameUpdateResult>? onUpdateComplete) : IAssetBundleUpdateCallbackHandler
{
    /// <summary>
    /// Set only while a question is open; when it is null, a dialog result has no effect.
    /// </summary>
    private UpdateStatusController? updateStatusController;

    public void OnBeforeDownload(UpdateStatusController statusController)
    {
        updateStatusController = statusController;
        var texts = new ScreenData();
        texts.SetValue("title_text", Localization.Get("Title/title_download_title"));
        texts.SetValue("main_text", Localization.Format("Title/title_download_text", StringUtil.FileSizeToString(statusController.TotaDownloadlSize)));
        UIManager.Instance!.FrontDialogManager!.DisplayDialog("YesNoDialog", texts, ScreenOption.OnScreen, result => Answer(result.GetResultData()?.Result));
    }

    public void OnDownloadStarted(BundleDownloadList downloadList) => loadingProgress.SetDownloads(downloadList.GetForLoadingProgress());

    public void OnUpdateComplete(GameUpdateResult updateResult) => onUpdateComplete?.Invoke(updateResult);

    /// <summary>The dialog reports its end too, after the answer.</summary>
    private void Answer(string? result)
    {
        // Every result except "Yes" aborts, even null, so the closing report has to be sorted out
        // before that choice.
        if (result == "Destroy")
            return;
        if (result == "Yes")
            updateStatusController?.Continue();
        else
            updateStatusController?.Abort();
        updateStatusController = null;
    }
}
