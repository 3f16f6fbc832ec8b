using Brannock.ScreenManagement;
using Game.Shop;
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class RecycleReceiveData
{
    [JsonProperty("add_crystal")]
    public int AddCrystal;

    [JsonProperty("after_crystal", Required = Required.Always)]
    public int AfterCrystal;

    [JsonProperty("add_point")]
    public int AddPoint;

    /// <summary>The medals that the player has now.</summary>
    [JsonProperty("after_point", Required = Required.Always)]
    public int AfterPoint;

    /// <summary>The recycled cards, with the copies that are left.</summary>
    [JsonProperty("user_cards")]
    public UserCardData[]? Cards;

    /// <inheritdoc cref="Cards"/>
    [JsonProperty("user_shields")]
    public UserShieldData[]? Shields;

    /// <summary>Brings the player's collection and balances up to date.</summary>
    /// <returns>What opens the <see cref="RecycleCompletDialog"/>.</returns>
    public ScreenData Store()
    {
        var player = GameDatabase.Player;
        var change = ScreenData.Of(("BeforeCrystal", player.FreeCrystal), ("AfterCrystal", AfterCrystal), ("BeforePoint", player.Medals), ("AfterPoint", AfterPoint));

        Holdings.SetCopies(Cards, Shields);
        player.SetFreeCrystal(AfterCrystal);
        player.SetMedals(AfterPoint);
        GameDatabase.UpdatePlayer();
        return change;
    }
}
