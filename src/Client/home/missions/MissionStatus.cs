public enum MissionStatus
{
    /// <summary>It is still open.</summary>
    Nothing = 0,
    Completed = 1,

    /// <summary>Its rewards have been granted.</summary>
    Done = 2,
}
