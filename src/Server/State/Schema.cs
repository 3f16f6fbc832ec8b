using Server.Api;
using Server.Battle;
using Server.Cards;
using Server.Community;
using Server.Economy;
using Server.Guilds;
using Server.Home;
using Server.Residents;
using Server.Shop;
using Server.Story;
using Server.Tutorials;

namespace Server.State;

/// <summary>The migrations of all areas. Those that a file lacks are applied in this order.</summary>
internal static class Schema
{
    /// <summary>
    /// The version of what the save says, documents included. An older server takes no newer save, so this grows with what it would misread,
    /// such as new cards or a new kind of reward or document. A mission, box, ranking, feat or property that it does not know is left out and kept.
    /// </summary>
    public const int Version = 2;

    public static readonly Migration[] Migrations =
    [
        .. Players.Migrations,
        .. SteadyTime.Migrations,
        .. GivenAnswers.Migrations,
        .. Population.Migrations,
        .. BattleStore.Migrations,
        .. Profile.Migrations,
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

    /// <summary>The kinds of documents by their names. Those of the players themselves are read as the server starts, since a damaged one would keep them out.</summary>
    public static readonly Dictionary<string, Type> Documents = new(
    [
        Kind<Visits>(),
        Kind<Standing>(),
        Kind<Invitations>(),
        Kind<Collection>(),
        Kind<DeckList>(),
        Kind<Bookmarks>(),
        Kind<Inventory>(),
        Kind<Purchases>(),
        Kind<MissionLog>(),
        Kind<PresentBox>(),
        Kind<BoxSlots>(),
        Kind<SerialCodes>(),
        Kind<Rating>(),
        Kind<SeenEpisodes>(),
        Kind<Lessons>(),
        Kind<Clears>(),
        Kind<Profile>(),
        Kind<Entries>(),
    ]);

    private static KeyValuePair<string, Type> Kind<T>() where T : IDocument => new(T.Name, typeof(T));
}
