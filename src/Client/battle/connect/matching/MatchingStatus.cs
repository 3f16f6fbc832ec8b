public enum MatchingStatus
{
    None = 0,
    Started = 1,
    Success = 2,

    /// <summary>The lobby has found nobody.</summary>
    Failed = 3,

    /// <summary>The lobby cannot be joined or understood.</summary>
    Error = 4,
}
