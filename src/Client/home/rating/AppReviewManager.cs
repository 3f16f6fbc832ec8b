using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Const;
using Requests.Http;

/// <summary>Asks the player for a rating of the game, where the server says that the time has come.</summary>
public sealed class AppReviewManager : Component
{
    private static readonly SoleInstance<AppReviewManager> instance = new("[AppReivewManager]: Multiple instances detected!");

    [Fill] private string customReviewPopupName = "";

    private static DateTime Now => ServerTime.Instant(GameEngine.TimestampTimer.Now).UtcDateTime;

    /// <param name="status">What the server says.</param>
    /// <param name="didReceiveLoginBonus">Whether the player has just been shown something.</param>
    public static void ShowReviewPopupIfPossible(AppReviewStatus status, bool didReceiveLoginBonus)
    {
        Log.Info($"[AppReviewManager]: {status}, {(didReceiveLoginBonus ? "after" : "without")} pop-ups");
        var isDue = status switch
        {
            AppReviewStatus.Show => true,
            AppReviewStatus.WaitingForInterval => didReceiveLoginBonus && Now - GameDatabase.PlayerSettings.LastReviewTimeUtc > AppConst.AppRatingIntervalAndroid,
            _ => false,
        };
        if (isDue)
            instance.Current?.showReviewPopup();
    }

    protected override void OnCreated() => instance.TryBecome(this);

    private static void postReviewStatus(AppReviewPostStatus reviewPostStatus) =>
        new ApiCall(GameUrlBuilder.Platform.StoreReview(), new StoreReviewSendData(reviewPostStatus)).Send();

    /// <summary>A desktop has no store to send the player to; the game's own site takes its place.</summary>
    private static void customReviewDialogAcceptButtonClicked()
    {
        postReviewStatus(AppReviewPostStatus.ReviewWritten);
        Window.OpenAddress(GameDatabase.OfficialConfig.Url);
    }

    private void showReviewPopup()
    {
        if (ScreenManager.Main?.DisplayDialog<CustomAppReviewDialog>(customReviewPopupName, null, ScreenOption.OnScreen) is not { } dialog)
            return;
        dialog.OnReviewAcceptButtonClicked -= customReviewDialogAcceptButtonClicked;
        dialog.OnReviewAcceptButtonClicked += customReviewDialogAcceptButtonClicked;
        GameDatabase.PlayerSettings.LastReviewTimeUtc = Now;
        postReviewStatus(AppReviewPostStatus.PopupDisplayed);
    }
}
