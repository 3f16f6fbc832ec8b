using Game.Items;
using Requests.Http;

/// <summary>What the player gets for a day's login.</summary>
public sealed class LoginBonusItem(HomeAPIReceiveData.LoginBonusEntry.RewardEntry entry) : Item(entry)
{
    /// <summary>From 1.</summary>
    public int Day { get; } = entry.Day;
}
