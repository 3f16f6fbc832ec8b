using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>Sets rewards aside until their player fetches them.</summary>
internal sealed class Presents(World world)
{
    private const int HistoryLength = 100;

    private static readonly TimeSpan validity = TimeSpan.FromDays(30);

    /// <summary>Puts one present for each reward into the player's box, where it waits for a month.</summary>
    public void Send(Player player, Phrase message, params IEnumerable<Reward> rewards) =>
        Put(player, message, rewards, world.Time.GetServerTime() + validity);

    /// <summary>What every new player finds in their box; it waits as long as they like.</summary>
    public void Welcome(Player player) => Put(
        player,
        new("九折へようこそ！", "Welcome to Ninefold!"),
        [Reward.PaidCrystals(300), Reward.Box(Items.VermilionBox), Reward.Keys(1)],
        expiresAt: null);

    public PresentBox Of(Player player) => world.Documents.Load<PresentBox>(player.Id);

    /// <summary>What the player can receive.</summary>
    public List<Present> WaitingFor(Player player)
    {
        var now = world.Time.GetServerTime();
        return Of(player).Waiting.FindAll(present => present.ExpiresAt is null || present.ExpiresAt > now);
    }

    /// <summary>Removes what has expired. Days without the player do not count, so neither a holiday nor a clock that jumps ahead costs them anything.</summary>
    public void TurnDay(Player player, int missedDays)
    {
        var box = Of(player);
        box.Waiting = box.Waiting.ConvertAll(present => present with { ExpiresAt = present.ExpiresAt?.AddDays(missedDays) });
        box.Waiting = WaitingFor(player);
    }

    /// <summary>Grants all of these presents or none, since the game shows whatever it has asked for as received.</summary>
    /// <exception cref="Refusal">One of them has expired or was received before.</exception>
    public List<Reward> Receive(Player player, IReadOnlySet<int> ids)
    {
        var box = Of(player);
        var presents = WaitingFor(player).FindAll(present => ids.Contains(present.Id));
        if (presents.Count < ids.Count)
            throw new Refusal("期限が切れたか、すでに受けとったプレゼントです。", "This present has expired, or you have received it already.");

        var now = world.Time.GetServerTime();
        box.Waiting.RemoveAll(present => ids.Contains(present.Id));
        box.History.InsertRange(0, presents.Select(present => present with { ReceivedAt = now }));
        if (box.History.Count > HistoryLength)
            box.History.RemoveRange(HistoryLength, box.History.Count - HistoryLength);
        var rewards = presents.ConvertAll(present => present.Reward);
        world.Ledger.Grant(player, rewards);
        return rewards;
    }

    private void Put(Player player, Phrase message, IEnumerable<Reward> rewards, DateTime? expiresAt)
    {
        var now = world.Time.GetServerTime();
        var box = Of(player);
        box.Waiting.InsertRange(0, [.. rewards.Select(reward => new Present(++box.LastId, reward, message, now, expiresAt))]);
    }
}
