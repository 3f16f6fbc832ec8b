/// <summary>Whether the player is to be asked for a rating of the game.</summary>
public enum AppReviewStatus
{
    WaitingForCondition = 0,
    Show = 1,
    WaitingForInterval = 2,
    Done = 3,
}
