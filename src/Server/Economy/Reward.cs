namespace Server.Economy;

/// <summary>So many of one thing that a player can get.</summary>
/// <param name="MasterId">The row in the table of its kind; things that are only counted have none.</param>
internal sealed record Reward(RewardKind Kind, int Count, int? MasterId = null)
{
    public static Reward Crystals(int count) => new(RewardKind.FreeCrystal, count);

    public static Reward PaidCrystals(int count) => new(RewardKind.PaidCrystal, count);

    public static Reward Medals(int count) => new(RewardKind.Medal, count);

    public static Reward Exp(int count) => new(RewardKind.Exp, count);

    public static Reward Keys(int count) => new(RewardKind.Key, count);

    public static Reward Card(int id, int count = 1) => new(RewardKind.Card, count, id);

    public static Reward Shield(int id, int count = 1) => new(RewardKind.Shield, count, id);

    public static Reward Title(int id) => new(RewardKind.Title, 1, id);

    public static Reward Box(int id, int count = 1) => new(RewardKind.TreasureBox, count, id);

    public static Reward Tickets(int id, int count = 1) => new(RewardKind.PackTicket, count, id);
}
