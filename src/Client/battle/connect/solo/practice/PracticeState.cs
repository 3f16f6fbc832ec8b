/// <summary>How far the player is with a practice.</summary>
public enum PracticeState
{
    /// <summary>Locked.</summary>
    InActive = 0,
    Active = 1,
    Completed = 2,
}
