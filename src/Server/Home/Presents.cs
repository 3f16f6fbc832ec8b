using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>Sets rewards aside until their player fetches them.</summary>
internal sealed class Presents
{
    private const int PastLength = 100;

    private static readonly TimeSpan validity = TimeSpan.FromDays(30);

    private readonly World world;

    public Presents(World world)
    {
        this.world = world;
        world.Clock.CameBack += () => Boxes().ForEach(box => box.LastBeforeSetback = box.LastId);
        world.Clock.Returned += RenewPresents;
    }

    /// <summary>Puts one present for each reward into the player's box, where it waits for a month.</summary>
    public void Send(Player player, Phrase message, params IEnumerable<Reward> rewards) =>
        Put(player, message, rewards, world.Clock.IsLost ? null : world.Time.GetServerTime() + validity);

    /// <summary>What every new player finds in their box; it waits as long as they like.</summary>
    public void Welcome(Player player) => Put(
        player,
        new("九折へようこそ！", "Welcome to Ninefold!"),
        [Reward.PaidCrystals(300), Reward.Box(Items.VermilionBox), Reward.Keys(1)],
        expiresAt: null);

    /// <summary>The player's box without what has expired.</summary>
    public PresentBox Of(Player player)
    {
        var now = world.Time.GetServerTime();
        var box = world.Documents.Load<PresentBox>(player.Id);
        bool HasExpired(Present present) => present.ExpiresAt <= now;
        box.Waiting.AddRange(box.Expired.Where(present => !HasExpired(present)));
        box.Expired.RemoveAll(present => !HasExpired(present));

        // A clock that jumps ahead ends all of them at once, and all have to come back.
        var expired = box.Waiting.FindAll(HasExpired);
        Remember(box.Expired, expired, Math.Max(PastLength, expired.Count));
        box.Waiting.RemoveAll(HasExpired);
        return box;
    }

    /// <summary>Grants all of these presents or none, since the game shows whatever it has asked for as received.</summary>
    /// <exception cref="Refusal">One of them has expired or was received before.</exception>
    public List<Reward> Receive(Player player, IReadOnlySet<int> ids)
    {
        var box = Of(player);
        var presents = box.Waiting.FindAll(present => ids.Contains(present.Id));
        if (presents.Count < ids.Count)
            throw new Refusal("期限が切れたか、すでに受けとったプレゼントです。", "This present has expired, or you have received it already.");

        var now = world.Time.GetServerTime();
        box.Waiting.RemoveAll(present => ids.Contains(present.Id));
        Remember(box.History, presents.Select(present => present with { ReceivedAt = now }));
        var rewards = presents.ConvertAll(present => present.Reward);
        world.Ledger.Grant(player, rewards);
        return rewards;
    }

    private static void Remember(List<Present> past, IEnumerable<Present> presents, int length = PastLength)
    {
        past.InsertRange(0, presents);
        if (past.Count > length)
            past.RemoveRange(length, past.Count - length);
    }

    private List<PresentBox> Boxes() => world.Players.FindPersons().ConvertAll(player => world.Documents.Load<PresentBox>(player.Id));

    /// <summary>The clock was behind. The month of what has arrived since then begins now, or it would be over already.</summary>
    private void RenewPresents()
    {
        var end = world.Time.GetServerTime() + validity;
        foreach (var box in Boxes())
        {
            var arrived = box.Waiting.Concat(box.Expired).Where(present => present.ExpiresAt is not null && present.Id > box.LastBeforeSetback).ToList();
            box.Waiting.RemoveAll(arrived.Contains);
            box.Expired.RemoveAll(arrived.Contains);
            box.Waiting.InsertRange(0, arrived.Select(present => present with { ExpiresAt = end }));
        }
    }

    private void Put(Player player, Phrase message, IEnumerable<Reward> rewards, DateTime? expiresAt)
    {
        var now = world.Time.GetServerTime();
        var box = Of(player);
        box.Waiting.InsertRange(0, [.. rewards.Select(reward => new Present(++box.LastId, reward, message, now, expiresAt))]);
    }
}
