namespace Server.Home;

/// <summary>The numbers are those of the contract.</summary>
internal enum MissionKind
{
    Daily = 1,

    /// <summary>A mission that counts over all days until it is done.</summary>
    Total = 2,

    Event = 3,
}
