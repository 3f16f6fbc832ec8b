using Server.Api;
using Server.Cards;

namespace Server.State;

/// <summary>Makes the players of <see cref="PreparedPlayer"/>. Each area adds its share as one line to each of the two lists.</summary>
internal static class PreparedPlayers
{
    /// <summary>What a player has behind them after the tutorial, and what keeps the home screen quiet.</summary>
    private static readonly Action<World, Player>[] Known =
    [
        (world, player) => new StarterSet(world.Tables).Give(player, world),
        FinishLessons,
        SeeTodaysNews,
    ];

    /// <summary>What a veteran has besides.</summary>
    private static readonly Action<World, Player>[] Veteran =
    [
        FillPurse,
        CollectEverything,
    ];

    /// <summary>Belongs within the database's work.</summary>
    public static PreparedAccount Make(World world, PreparedPlayer kind, string name, string language)
    {
        var player = world.Players.Register(name, language, out var clientId);
        foreach (var share in kind == PreparedPlayer.Veteran ? [.. Known, .. Veteran] : Known)
            share(world, player);
        world.Players.Save(player);
        return new PreparedAccount(clientId, player.OpenId);
    }

    private static void FinishLessons(World world, Player player) => world.Documents.Save(player.Id, new Lessons { AreDone = true });

    private static void SeeTodaysNews(World world, Player player) =>
        world.Documents.Save(player.Id, new Visits { Count = 1, LastDay = world.Time.GetServerTime().Date, Season = HomeIndex.Season });

    private static void FillPurse(World world, Player player)
    {
        player.Level = 24;
        player.FreeCrystal = 20_000;
        player.TollCrystal = 5_000;
        player.Medal = 50_000;
    }

    private static void CollectEverything(World world, Player player) => world.Documents.Save(player.Id, new Collection
    {
        Cards = new(world.Tables.Cards.Keys.ToDictionary(id => id, _ => DeckRules.MostCopies)),
        Shields = new(world.Tables.Shields.Keys.ToDictionary(id => id, _ => DeckRules.MostCopies)),
    });
}
