using Newtonsoft.Json;

/// <summary>What a deck holds, on its way to the server. Only filled slots are named.</summary>
public class DeckUpdateBase
{
    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("auto_replace")]
    public bool AutoReplace;

    [JsonProperty("shields")]
    public ShieldEntry[]? Shields;

    [JsonProperty("cards")]
    public CardEntry[]? Cards;

    public DeckUpdateBase()
    {
    }

    public DeckUpdateBase(DeckUpdateBase data)
    {
        Name = data.Name;
        AutoReplace = data.AutoReplace;
        Shields = data.Shields;
        Cards = data.Cards;
    }

    public sealed class CardEntry
    {
        [JsonProperty("master_card_id")]
        public int MasterCardId;

        /// <summary>The slot, from 0 to 24.</summary>
        [JsonProperty("index")]
        public int Index;
    }

    public sealed class ShieldEntry
    {
        [JsonProperty("master_shield_id")]
        public int MasterShieldId;

        /// <summary>The slot, from 0 to 4.</summary>
        [JsonProperty("index")]
        public int Index;
    }
}
