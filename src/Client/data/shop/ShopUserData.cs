using Newtonsoft.Json;

/// <summary>The player's crystals as the server has them.</summary>
public class ShopUserData
{
    [JsonProperty("free_crystal")]
    public int freeCrystal;

    [JsonProperty("toll_crystal")]
    public int tollCrystal;
}
