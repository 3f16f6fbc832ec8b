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
    /// The version of what the save says, documents included. An older server takes no newer save, so this grows with what it would misread,
    /// such as new cards or a new kind of reward. A mission, box, ranking, feat or property that it does not know is left out and kept.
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
