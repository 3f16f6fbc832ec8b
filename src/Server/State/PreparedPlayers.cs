using Server.Api;
using Server.Cards;
using Server.Community;
using Server.Economy;
using Server.Home;
using Server.Story;
using Server.Tutorials;
using Server.Versus;

namespace Server.State;

/// <summary>Makes the players of <see cref="PreparedPlayer"/>. Each area adds its share as one line to each of the two lists.</summary>
internal static class PreparedPlayers
{
    /// <summary>What a player has behind them after the tutorial, and what keeps the home screen quiet.</summary>
    private static readonly Action<World, Player>[] known =
    [
        CollectBeginnerCards,
        FinishLessons,
        PreparedRewards.SeeTodaysNews,
        ShopApi.SeeAnnouncement,
    ];

    /// <summary>What a veteran has besides.</summary>
    private static readonly Action<World, Player>[] veteran =
    [
        FillPurse,
        (world, player) => world.Ledger.Grant(player, Reward.Tickets(Items.PackTicket, 12)),
        CollectEverything,
        CollectSpares,
        (world, player) => world.Guilds.Admit(world.Guilds.Recommend(int.MaxValue).Last(guild => guild.AcceptCondition == 0).Id, player),
        PreparedStory.Fill,
        PreparedCommunity.Fill,
        PreparedRewards.GiveVeteransPast,
        BuildDecks,
        PreparedBattles.Fill,
    ];

    /// <summary>Belongs within the database's work.</summary>
    public static PreparedAccount Make(World world, PreparedPlayer kind, string name, string language)
    {
        var player = world.Players.Register(name, language, out var clientId);
        Action<World, Player>[] shares = kind switch
        {
            PreparedPlayer.Pupil => [FinishLessons, PreparedRewards.SeeTodaysNews],
            PreparedPlayer.Known => known,
            PreparedPlayer.Veteran => [.. known, .. veteran],
        };
        foreach (var share in shares)
            share(world, player);
        return new PreparedAccount(clientId, player.OpenId);
    }

    /// <summary>Makes up what the player has to all beginner cards and shields, the four decks that are made of them, and the crystals of a few evenings.</summary>
    public static void CollectBeginnerCards(World world, Player player)
    {
        var owned = world.Documents.Load<Collection>(player.Id);
        player.PlateId = world.Tables.BeginnerCards.FirstOrDefault()?.BaseId ?? 0;
        world.Ledger.Grant(player, [
            Reward.Crystals(3000 - player.FreeCrystal),
            .. world.Tables.BeginnerCards.Select(card => Reward.Card(card.Id, DeckRules.MostCopies - owned.Cards.GetValueOrDefault(card.Id))),
            .. world.Tables.BeginnerShields.Select(shield => Reward.Shield(shield.Id, DeckRules.MostCopies - owned.Shields.GetValueOrDefault(shield.Id))),
        ]);

        var decks = world.Documents.Load<DeckList>(player.Id);
        foreach (var starter in StarterDeck.All(world.Tables))
            decks.Add(player.Choose(starter.Name), starter.Cards, starter.Shields);
    }

    private static void FinishLessons(World world, Player player) => world.Documents.Load<Lessons>(player.Id).AreDone = true;

    private static void FillPurse(World world, Player player) =>
        (player.Level, player.FreeCrystal, player.TollCrystal, player.Medal) = (24, 20_000, 5_000, 50_000);

    /// <summary>A strong deck with a record, and one that is still in the making.</summary>
    private static void BuildDecks(World world, Player player)
    {
        if (world.Tables.Decks.Values.ToList() is not [.., var draft, var model])
            return;
        var decks = world.Documents.Load<DeckList>(player.Id);
        if (decks.Add(player.Choose("とっておき", "Old faithful"), Deck.Fill(model.Cards, Deck.CardSlots), Deck.Fill(model.Shields, Deck.ShieldSlots)) is { } strong)
            (strong.Wins, strong.Losses) = (31, 12);
        decks.Add(player.Choose("作りかけ", "Work in progress"), Deck.Fill(draft.Cards, 14), Deck.Fill(draft.Shields, 2));
    }

    /// <summary>Of the last common card and shield, more than a deck can hold.</summary>
    private static void CollectSpares(World world, Player player)
    {
        foreach (var kind in new IEnumerable<IPrinting>[] { world.Tables.Cards.Values, world.Tables.Shields.Values })
        {
            if (kind.Where(printing => printing is { Rarity: Rarity.N, IsBeginner: false }).MaxBy(printing => printing.Id) is { } spare)
                world.Ledger.Grant(player, spare is CardRow ? Reward.Card(spare.Id, 2) : Reward.Shield(spare.Id, 2));
        }
    }

    private static void CollectEverything(World world, Player player)
    {
        var collection = world.Documents.Load<Collection>(player.Id);
        foreach (var id in world.Tables.Cards.Keys)
            collection.Cards[id] = DeckRules.MostCopies;
        foreach (var id in world.Tables.Shields.Keys)
            collection.Shields[id] = DeckRules.MostCopies;
    }
}
