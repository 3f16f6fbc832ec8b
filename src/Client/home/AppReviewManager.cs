using Engine;

/// <summary>Asks the player for a rating of the game, where the server says that the time has come.</summary>
public static class AppReviewManager
{
    /// <param name="status">What the server says.</param>
    /// <param name="didReceiveLoginBonus">Whether the player has just been shown something.</param>
    public static void ShowReviewPopupIfPossible(AppReviewStatus status, bool didReceiveLoginBonus) =>
        Log.Info($"[AppReviewManager]: {status}, {(didReceiveLoginBonus ? "after" : "without")} pop-ups");
}
