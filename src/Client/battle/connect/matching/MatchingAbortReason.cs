namespace Game.Battle.Connect;

public enum MatchingAbortReason
{
    UserAbort = 0,

    /// <summary>The lobby has given the search up.</summary>
    Timeout = 1,
    Error = 2,
}
