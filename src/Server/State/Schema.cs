using Server.Api;
using Server.Battle;
using Server.Community;
using Server.Guilds;
using Server.Residents;

namespace Server.State;

/// <summary>The migrations of all areas. Those that a file lacks are applied in this order.</summary>
internal static class Schema
{
    public static readonly Migration[] Migrations =
    [
        .. Players.Migrations,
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
