using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What the player owns after a reward. These are totals, and what is left out has not changed.</summary>
public class HoldingsReceiveData
{
    [JsonProperty("free_crystal")]
    public int? FreeCrystal;

    [JsonProperty("app_store_toll_crystal")]
    public int? AppStoreTollCrystal;

    /// <summary>Counts where both paid balances come.</summary>
    [JsonProperty("google_play_toll_crystal")]
    public int? GooglePlayTollCrystal;

    [JsonProperty("medal")]
    public int? Medal;

    [JsonProperty("cards")]
    public UserCardData[]? Cards;

    [JsonProperty("shields")]
    public UserShieldData[]? Shields;

    public void ApplyToPlayer()
    {
        var player = GameDatabase.Player;
        player.SetCrystal(FreeCrystal ?? player.FreeCrystal, GooglePlayTollCrystal ?? AppStoreTollCrystal ?? player.TollCrystal);
        player.SetMedals(Medal ?? player.Medals);
        GameDatabase.UserCard.UpdateCardData(Cards ?? [], false);
        GameDatabase.UserCard.UpdateShieldData(Shields ?? [], false);
        GameDatabase.UpdatePlayer();
    }
}
