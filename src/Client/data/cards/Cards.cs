using Newtonsoft.Json;

namespace Game.Cards;

/// <summary>A card in its slot of a deck, as the server tells of it.</summary>
public sealed class Cards
{
    /// <summary>The slot, from 0 to 24.</summary>
    [JsonProperty("index")]
    public int Index;

    [JsonProperty("master_card_id")]
    public int MasterCardId;
}
