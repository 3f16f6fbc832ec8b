using Game.Items;
using Game.Settings;
using Requests.Http;

/// <summary>What the player gets for a day's login.</summary>
public sealed class LoginBonusItem(HomeAPIReceiveData.LoginBonusEntry.RewardEntry entry) : Item(entry)
{
    /// <summary>From 1.</summary>
    public int Day { get; } = entry.Day;

    /// <summary>Name and number. Letters of full width suit Japanese alone.</summary>
    public string ToHeadline() => GameDatabase.PlayerSettings.GetLanguage() == GameLanguage.Ja ? GameUtility.ToFullWidth(ItemName()) : ItemName();
}
