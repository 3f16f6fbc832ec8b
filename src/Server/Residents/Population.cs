using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Residents;

/// <summary>
/// The players whom the computer plays, the same on every server. They move in when they are first asked for, so that no start waits for them,
/// and are then players like any other.
/// </summary>
internal sealed class Population(World world)
{
    public static readonly Migration[] Migrations = [new("residents", "create table resident_shares (name text primary key) without rowid")];

    /// <summary>All residents, from the weakest to the strongest.</summary>
    public IReadOnlyList<Player> All()
    {
        if (world.Players.FindResidents() is { Count: > 0 } residents)
            return residents;
        var random = RandomOf("residents");
        var names = ResidentNames.All.ToArray();
        random.Shuffle(names);
        return [.. names.Select((name, place) => MoveIn(name, (double)place / names.Length, random))];
    }

    /// <summary>Gives the residents their share in an area, such as their reviews, once in the life of a state file. The area calls it before it looks.</summary>
    public void Settle(string share, Action<IReadOnlyList<Player>, Random> settle)
    {
        if (world.Database.Execute("insert or ignore into resident_shares values ($1)", share) > 0)
            settle(All(), RandomOf(share));
    }

    /// <summary>For whoever looks for residents without asking for all of them.</summary>
    public void MoveIn() => Settle("homes", (_, _) => { });

    /// <summary>Equips residents anew who have lost their things to a damaged save: battles, reviews and rankings count on their deck.</summary>
    public void Restore()
    {
        var bare = world.Database.Query(
            "select id from players where is_resident and not exists (select 1 from documents where player_id = id and name = $1)", row => row.GetInt32(0), DeckList.Name);
        if (bare.Count == 0)
            return;
        var residents = All();
        foreach (var (place, resident) in residents.Index().Where(entry => bare.Contains(entry.Item.Id)))
        {
            var random = RandomOf(resident.Name);
            Equip(resident, (double)place / residents.Count, random);
            ResidentProfiles.Introduce(world, resident, random);
        }
    }

    // Hash codes of strings differ from run to run.
    private static Random RandomOf(string share) => new(share.Aggregate(9, (seed, letter) => unchecked(seed * 31 + letter)));

    private Player MoveIn(string name, double strength, Random random)
    {
        var resident = world.Players.Register(name, name.All(char.IsAscii) ? "en" : "ja", out _, isResident: true);
        Equip(resident, strength, random);
        return resident;
    }

    /// <param name="resident">Nothing is known of them yet but their name.</param>
    /// <param name="strength">From 0 up to 1; most residents are in the lower grades.</param>
    /// <param name="random">Draws their cards.</param>
    private void Equip(Player resident, double strength, Random random)
    {
        var step = (int)(Math.Pow(strength, 1.5) * Standing.HighestGrade * Standing.StepsPerGrade);
        resident.Level = 2 + 3 * step + random.Next(8);
        resident.BattleWatchingAllow = true;

        var standing = world.Documents.Load<Standing>(resident.Id);
        standing.Grade = 1 + step / Standing.StepsPerGrade;
        standing.GradeLevel = 1 + step % Standing.StepsPerGrade;

        var starter = StarterDeck.Of(random.GetItems(Enum.GetValues<Element>(), 1)[0], world.Tables);
        var deck = world.Documents.Load<DeckList>(resident.Id).Open(1);
        deck.Name = resident.Name;
        deck.Cards = starter.Cards;
        deck.Shields = starter.Shields;
        world.Ledger.Grant(resident, [.. deck.Cards.Values.Select(id => Reward.Card(id)), .. deck.Shields.Values.Select(id => Reward.Shield(id))]);
        if (world.Tables.Cards.Values.Where(card => !card.IsSpell).ToList() is [_, ..] units)
            resident.PlateId = random.Pick(units).BaseId;
    }
}
