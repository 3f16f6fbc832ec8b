using Newtonsoft.Json;

/// <summary>Asks the server to keep a new deck.</summary>
public sealed class DeckCreateSendData(int number, DeckUpdateBase data) : DeckUpdateBase(data)
{
    /// <summary>The place in the deck list, from 1.</summary>
    [JsonProperty("deck_number")]
    public int DeckNumber = number;
}
