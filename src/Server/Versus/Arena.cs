using Server.Battle;
using Server.Cards;
using Server.Residents;
using Server.State;

namespace Server.Versus;

/// <summary>Where players meet in battle: who is looking for an opponent, and which battles go on and may be watched.</summary>
internal sealed class Arena(World world)
{
    private const int ActivityPerSeeker = 20;
    private const int ActivityPerBattle = 10;

    /// <summary>A resident opponent is drawn from so many who are nearest in rank.</summary>
    private const int Peers = 12;

    /// <summary>How well a resident plays, by their rank. Nobody falls out of a grade, so the first step of each is no harder than the grade below.</summary>
    private static readonly int[] computerLevels = [1, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 4, 4];

    public Matchmaker Matchmaker { get; } = new(world);

    public Exhibitions Exhibitions { get; } = new(world);

    /// <summary>How lively versus battles are just now, in percent: those who seek one, the people's battles, and the residents', which always go on.</summary>
    public int Activity => Math.Min(100, ActivityPerSeeker * Matchmaker.Seekers + ActivityPerBattle * (PeoplesBattles.Count(match => match.IsVersus) + Exhibitions.Count));

    /// <summary>The battles that go on, those with people first and among them the newest.</summary>
    public IEnumerable<Match> Battles => PeoplesBattles.OrderByDescending(match => match.Id).Concat(Exhibitions.Current);

    public IEnumerable<Match> PeoplesBattles => world.Rooms.Running.Select(room => room.Match).Where(match => match.Persons.Any());

    public Match? FindBattleOf(Player player) => Battles.FirstOrDefault(match => match.Seats.Any(seat => seat.PlayerId == player.Id));

    /// <summary>A battle may be watched if it is a versus battle and nobody in it has switched spectating off.</summary>
    public bool IsPublic(Match match) => match.IsVersus && match.Persons.All(seat => world.Players.Find(seat.PlayerId!.Value)!.BattleWatchingAllow);

    /// <summary>A resident of about the player's rank.</summary>
    /// <param name="among">All residents, where none are given.</param>
    public Player FindPeer(Player player, IEnumerable<Player>? among = null)
    {
        var rank = RankOf(player);
        var others = (among ?? world.Residents.All()).Where(resident => resident.Id != player.Id);
        return world.Random.Pick([.. others.OrderBy(resident => Math.Abs(RankOf(resident) - rank)).Take(Peers)]);
    }

    /// <summary>A resident with their deck, who plays as well as their rank says.</summary>
    public Seat SeatResident(int side, Player resident) =>
        Seat.Of(side, resident).WithDeck(world.Documents.Load<DeckList>(resident.Id).Decks[0], world.Tables).PlayedAt(computerLevels[RankOf(resident)]);

    private int RankOf(Player player) => world.Documents.Load<Standing>(player.Id).Rank;
}
