using Newtonsoft.Json;

/// <summary>A card in its slot of a starter deck.</summary>
public sealed class DefaultCardData
{
    [JsonProperty("index")]
    public int Index;

    [JsonProperty("master_card_id")]
    public int MasterCardId;
}
