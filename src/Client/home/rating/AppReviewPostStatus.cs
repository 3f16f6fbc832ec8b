/// <summary>What the game reports of the prompt for a rating.</summary>
public enum AppReviewPostStatus
{
    PopupDisplayed = 1,
    ReviewWritten = 2,
}
