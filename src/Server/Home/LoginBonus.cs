using Server.Economy;
using static Server.Economy.Reward;

namespace Server.Home;

/// <summary>A run of days with a reward for each on which the player comes. A day that they miss loses nothing.</summary>
/// <param name="Picture">The name of its picture.</param>
/// <param name="IsLoop">It begins anew after its last day.</param>
internal sealed record LoginBonus(int Id, Phrase Name, string Picture, bool IsLoop, params Reward[] Rewards)
{
    public static IReadOnlyList<LoginBonus> All { get; } =
    [
        new(1, new("ログインボーナス", "Daily gifts"), "daily", true,
            Crystals(100), Medals(500), Crystals(100), Medals(500), Crystals(100), Medals(500), Tickets(Items.PackTicket)),
        new(2, new("ようこそボーナス", "Welcome gifts"), "welcome", false,
            Tickets(Items.PackTicket), Crystals(200), Keys(2), Box(Items.GoldenBox)),
    ];

    /// <summary>Its day, from 1, for a player who has come back so many times; none once it is over.</summary>
    public int? DayAfter(int returns) => IsLoop || returns <= Rewards.Length ? (returns - 1) % Rewards.Length + 1 : null;
}
