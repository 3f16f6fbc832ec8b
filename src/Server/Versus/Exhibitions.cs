using System.Collections.Immutable;
using Server.Battle;
using Server.Residents;
using Server.State;

namespace Server.Versus;

/// <summary>
/// The battles between residents that can always be watched. Each is on the list for about as long as a battle takes,
/// but is only played, by the real rules, once somebody watches it.
/// </summary>
internal sealed class Exhibitions(World world)
{
    public const int Count = 5;

    /// <summary>One in so many is a free battle.</summary>
    private const int FreeOneIn = 3;

    private static readonly TimeSpan length = TimeSpan.FromMinutes(12);

    private ImmutableList<(Match Match, DateTime StartedAt)> listed = [];

    /// <summary>The newest first. Those whose time is over have made room for others.</summary>
    public IEnumerable<Match> Current
    {
        get
        {
            Renew();
            return listed.OrderByDescending(entry => entry.StartedAt).Select(entry => entry.Match);
        }
    }

    public DateTime? FindStart(Match match) => listed.Where(entry => entry.Match.Id == match.Id).Select(entry => (DateTime?)entry.StartedAt).FirstOrDefault();

    /// <summary>Somebody is about to watch a battle; if it is one of these and they are the first, it is played now.</summary>
    public void Play(Match match)
    {
        if (FindStart(match) is not null && world.Rooms.Store.Find(match.Id) is null)
            world.Rooms.Begin(match, []);
    }

    private void Renew()
    {
        if (listed.Count == Count && listed.TrueForAll(IsOn))
            return;
        var before = listed;
        world.Database.OnRollback(() => listed = before);
        listed = listed.RemoveAll(entry => !IsOn(entry));
        while (listed.Count < Count)
        {
            var busy = world.Arena.PeoplesBattles.Concat(listed.Select(entry => entry.Match)).SelectMany(match => match.Seats).Select(seat => seat.PlayerId).ToHashSet();
            var idle = world.Residents.All().Where(resident => !busy.Contains(resident.Id)).ToList();
            var first = world.Random.Pick(idle);
            var type = world.Random.Next(FreeOneIn) == 0 ? BattleType.VersusFree : BattleType.VersusRate;
            var match = world.Rooms.Arrange(type, [world.Arena.SeatResident(0, first), world.Arena.SeatResident(1, world.Arena.FindPeer(first, idle))]);
            listed = listed.Add((match, world.Time.GetServerTime() - length * world.Random.NextDouble() / 2));
            foreach (var seat in match.Seats)
                world.Community.Profiles.See(world.Players.Find(seat.PlayerId!.Value)!);
        }
    }

    private bool IsOn((Match Match, DateTime StartedAt) entry) => (world.Time.GetServerTime() - entry.StartedAt).Duration() < length;
}
