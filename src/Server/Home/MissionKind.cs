namespace Server.Home;

/// <summary>The numbers are those of the contract.</summary>
internal enum MissionKind
{
    Daily = 1,
    Lasting = 2,
    Event = 3,
}
