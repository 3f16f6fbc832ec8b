using Newtonsoft.Json;

namespace Game.Cards;

/// <summary>A shield in its slot of a deck, as the server tells of it.</summary>
public sealed class Shields
{
    /// <summary>The slot, from 0 to 4.</summary>
    [JsonProperty("index")]
    public int Index;

    [JsonProperty("master_shield_id")]
    public int MasterShieldId;
}
