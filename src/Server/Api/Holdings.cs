using Server.Economy;

namespace Server.Api;

/// <summary>What the game has to know of its player's belongings once they have been rewarded.</summary>
internal static class Holdings
{
    /// <summary>The caller's balances, and how many they now own of the cards and shields among the rewards.</summary>
    public static object After(Call call, IEnumerable<Reward> rewards)
    {
        var granted = rewards.Select(reward => (reward.Kind, reward.MasterId)).ToHashSet();
        var copies = OwnedCopies.Totals(call, call.Tables.Printings.Where(printing => granted.Contains((printing.Kind, printing.Id))));
        return new
        {
            free_crystal = call.Player.FreeCrystal,
            google_play_toll_crystal = call.Player.TollCrystal,
            medal = call.Player.Medal,
            cards = copies.Cards,
            shields = copies.Shields,
        };
    }
}
