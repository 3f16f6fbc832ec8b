using Game.Cards;
using Newtonsoft.Json;

namespace Game.Master;

/// <summary>How many medals it takes to craft one item of a kind, rarity and finish.</summary>
public sealed class MasterCraftBase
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

    [JsonProperty("medal")]
    public int Medal;
}
