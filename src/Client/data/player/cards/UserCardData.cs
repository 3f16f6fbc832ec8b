using Newtonsoft.Json;

/// <summary>How many copies of a card the player owns.</summary>
public sealed class UserCardData
{
    [JsonProperty("master_card_id")]
    public int MasterId;

    [JsonProperty("num")]
    public int Num;
}
