using Game.Cards;
using Newtonsoft.Json;

/// <summary>A deck as the server keeps it.</summary>
public class DeckEntry
{
    [JsonProperty("deck_id")]
    public int DeckId;

    /// <summary>The place in the deck list, from 1.</summary>
    [JsonProperty("deck_number")]
    public int DeckNumber;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("win")]
    public int Win;

    [JsonProperty("lose")]
    public int Lose;

    [JsonProperty("draw")]
    public int Draw;

    [JsonProperty("cards")]
    public Cards[]? Cards;

    [JsonProperty("shields")]
    public Shields[]? Shields;

    /// <summary>Whether the server lets the player fight with the deck.</summary>
    [JsonProperty("battle_ready")]
    public bool BattleReady;
}
