using Newtonsoft.Json;

/// <summary>A poster that greets the player in the shop.</summary>
public sealed class ShopBurn
{
    [JsonProperty("info_shop_burn_id")]
    public int ShopItemId;

    [JsonProperty("release_date")]
    public DateTime? ReleaseDate;

    [JsonProperty("image_url")]
    public string? imageUrl;
}
