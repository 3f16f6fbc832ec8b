namespace Server.Guilds;

/// <summary>Why a call about a guild is refused. The game has its own words for each, as the term "Error/ErrorGuild_709401", and shows no others.</summary>
internal enum GuildCode
{
    NotAMember = 700090,
    AlreadyAMember = 700091,
    Full = 700092,
    NoSuchGuild = 700093,
    MasterOnly = 700094,
    AdministratorsOnly = 700095,
    BadName = 709401,
    PlayerHasGuild = 709501,
    TooManyRequests = 709603,
    AlreadyRequested = 709604,
    NoOwnRequest = 709701,
    InvitationEnded = 712901,
    AlreadyInvited = 713301,
    TooManyInvitations = 713302,
    NoSuchInvitation = 713701,
    NoSuchRequest = 713801,
    NoSuchMember = 714101,
    TooManySubMasters = 714201,
    AlreadySubMaster = 714202,
    NoSubMaster = 714301,
    MasterStays = 714601,
    NoSuchMessage = 715201,
}
