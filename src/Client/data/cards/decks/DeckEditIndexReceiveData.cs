using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>All decks of the player, with what they need to edit them. A list that is absent has not changed.</summary>
public sealed class DeckEditIndexReceiveData
{
    /// <summary>How many places for decks the player has opened.</summary>
    [JsonProperty("max_deck_num")]
    public int MaxDeckNum;

    /// <summary>How many places a player can open at most.</summary>
    [JsonProperty("game_deck_limit")]
    public int GameDeckLimit;

    [JsonProperty("decks")]
    public DeckEntry[]? Decks;

    [JsonProperty("user_cards")]
    public UserCardData[]? UserCards;

    [JsonProperty("user_shields")]
    public UserShieldData[]? UserShields;

    /// <summary>What the next place costs, in crystals.</summary>
    [JsonProperty("price")]
    public int Price;

    [JsonProperty("free_crystal")]
    public int FreeCrystal;

    [JsonProperty("toll_crystal")]
    public int TollCrystal;
}
