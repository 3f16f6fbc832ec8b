/*
 * Holds one starter deck as Newtonsoft.Json fills it by key; a list that the JSON lacks stays
 * null.
 */
using Game.Cards;
using Newtonsoft.Json;

/// <summary>A starter deck.</summary>
public sealed class DefaultDeckData
{
    [JsonProperty("element")]
    public Element Element;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("cards")]
    public DefaultCardData[]? Cards;

    [JsonProperty("shields")]
    public DefaultShieldData[]? Shields;

    [JsonProperty("description")]
    public string? Description;
}
