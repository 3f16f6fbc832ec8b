using Game.Cards;
using Newtonsoft.Json;

namespace Game.Master;

/// <summary>What one item of a kind, rarity and finish yields when it is recycled.</summary>
public sealed class MasterRecycleBase
{
    /// <summary>A <see cref="CardBasicType"/>.</summary>
    [JsonProperty("type")]
    public int Type;

    /// <summary>A <see cref="Game.Cards.CardRarity"/>.</summary>
    [JsonProperty("rarity")]
    public int Rarity;

    /// <summary>A <see cref="Game.Cards.CardEffect"/>.</summary>
    [JsonProperty("foil")]
    public int Foil;

    [JsonProperty("crystal")]
    public int Crystal;

    [JsonProperty("medal")]
    public int Medal;
}
