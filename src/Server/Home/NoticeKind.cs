namespace Server.Home;

/// <summary>The numbers are those of the contract.</summary>
internal enum NoticeKind
{
    News = 1,
    Maintenance = 2,
    Information = 3,
}
