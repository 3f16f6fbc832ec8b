using Server.Api;
using Server.Battle;
using Server.Community;
using Server.Guilds;
using Server.Residents;

namespace Server.State;

/// <summary>The migrations of all areas. Those that a file lacks are applied in this order.</summary>
internal static class Schema
{
    /// <summary>
    /// The version of what the save says, documents included. An older server takes no newer save, so this grows with what it would misread.
    /// What it only does not know, such as a new mission, it leaves out and keeps.
    /// </summary>
    public const int Version = 2;

    public static readonly Migration[] Migrations =
    [
        .. Players.Migrations,
        .. ClockWatch.Migrations,
        .. GivenAnswers.Migrations,
        .. Population.Migrations,
        .. BattleStore.Migrations,
        .. Follows.Migrations,
        .. Boards.Migrations,
        .. Scores.Migrations,
        .. Reviews.Migrations,
        .. ResidentBouts.Migrations,
        .. Neighbours.Migrations,
        .. GuildRoll.Migrations,
        .. GuildOffers.Migrations,
        .. GuildChat.Migrations,
        .. ResidentGuilds.Migrations,
    ];
}
