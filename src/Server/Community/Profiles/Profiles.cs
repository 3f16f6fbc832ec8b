using Server.Battle;
using Server.Cards;
using Server.Economy;
using Server.Residents;
using Server.State;

namespace Server.Community;

/// <summary>Keeps the players' records, and knows which titles and plates they may wear.</summary>
internal sealed class Profiles(World world)
{
    private static readonly Dictionary<DeedKind, Feat> counted = new()
    {
        [DeedKind.CameForTheDay] = Feat.Days,
        [DeedKind.BattleFought] = Feat.Battles,
        [DeedKind.BattleWatched] = Feat.BattlesWatched,
        [DeedKind.DeckSaved] = Feat.DecksSaved,
        [DeedKind.PackOpened] = Feat.PacksOpened,
        [DeedKind.CardCrafted] = Feat.CardsCrafted,
        [DeedKind.BoxOpened] = Feat.BoxesOpened,
        [DeedKind.MissionCleared] = Feat.Missions,
        [DeedKind.PlayerFollowed] = Feat.Follows,
        [DeedKind.ReviewWritten] = Feat.Reviews,
        [DeedKind.GuildJoined] = Feat.Guilds,
    };

    private static readonly Dictionary<BattleType, Feat> firstClears = new()
    {
        [BattleType.Practice] = Feat.Lessons,
        [BattleType.Checkrunar] = Feat.Puzzles,
        [BattleType.Story] = Feat.Episodes,
    };

    /// <summary>A profile for others to look at.</summary>
    public Profile Of(Player player)
    {
        world.Residents.Settle("profiles", (residents, random) => ResidentProfiles.Write(world, residents, random));
        return world.Documents.Load<Profile>(player.Id);
    }

    /// <summary>When the player was last here.</summary>
    public DateTime SeenAt(Player player) => world.Documents.Load<Profile>(player.Id).SeenAt ?? player.RegisteredAt;

    /// <summary>Notes that the player is in the game.</summary>
    public void See(Player player) => See(player, world.Time.GetServerTime());

    /// <summary>Notes that the player was in the game at that time: what residents do is often written down later, and in no order.</summary>
    public void See(Player player, DateTime time)
    {
        var profile = world.Documents.Load<Profile>(player.Id);
        if (!(profile.SeenAt > time))
            profile.SeenAt = time;
    }

    /// <summary>Whether there is a title or a message that the player has not found in their profile yet.</summary>
    public bool HasNewsFor(Player player) => world.Documents.Load<Profile>(player.Id).HasNews || world.Community.Boards.HasNewsFor(player);

    public bool Owns(Player player, TitleRow title) => title.IsFree || world.Ledger.Count(player, RewardKind.Title, title.Id) > 0;

    /// <summary>The plate that the player wears, those that they were given, and that of every unit which they own.</summary>
    public List<int> PlatesOf(Player player)
    {
        var units = world.Documents.Load<Collection>(player.Id).Cards.Keys.Select(id => world.Tables.Cards.GetValueOrDefault(id)).Where(card => card is { IsSpell: false });
        return [.. world.Documents.Load<Inventory>(player.Id).Of(RewardKind.Plate).Keys.Union(units.Select(card => card!.BaseId)).Union([player.PlateId]).Order()];
    }

    public void Hear(Player player, Deed deed)
    {
        var profile = world.Documents.Load<Profile>(player.Id);
        See(player);
        if (counted.TryGetValue(deed.Kind, out var feat))
            profile.Count(feat, deed.Count);
        if (deed is BattleFought battle)
            Book(profile, battle, world.Documents.Load<Standing>(player.Id));
        AwardTitles(player);
    }

    /// <summary>Grants the titles that the player has earned and not got yet.</summary>
    public void AwardTitles(Player player)
    {
        var profile = world.Documents.Load<Profile>(player.Id);
        profile.SetCount(Feat.Level, player.Level);
        profile.SetCount(Feat.Grade, world.Documents.Load<Standing>(player.Id).Grade);
        var earned = Titles.All.Where(title => title.Feat is { } feat && profile.CountOf(feat) >= title.Count && !Owns(player, title)).ToList();
        world.Ledger.Grant(player, earned.Select(title => Reward.Title(title.Id)));
        profile.HasNews |= earned.Count > 0;
        profile.HasNewTitle |= earned.Count > 0;
    }

    private static void Book(Profile profile, BattleFought battle, Standing standing)
    {
        profile.Count(Feat.ShieldsBroken, battle.ShieldsBroken);
        profile.Count(Feat.SpellsPlayed, battle.SpellsPlayed);
        profile.Count(Feat.UnitsRevived, battle.UnitsRevived);
        if (battle.Match.Type == BattleType.VersusRate)
            profile.Book(battle.Result, standing);
        if (battle.IsFirstClear && firstClears.TryGetValue(battle.Match.Type, out var cleared))
            profile.Count(cleared);
        if (battle.Result != BattleResult.Win)
            return;
        profile.Count(Feat.Wins);
        profile.Count(battle.MainElement switch
        {
            Element.Light => Feat.LightWins,
            Element.Dark => Feat.DarkWins,
            Element.Fire => Feat.FireWins,
            Element.Water => Feat.WaterWins,
        });
    }
}
