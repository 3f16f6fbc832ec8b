using Newtonsoft.Json;

/// <summary>Asks the server to change a deck that it keeps.</summary>
public sealed class DeckUpdateSendData(int id, DeckUpdateBase data) : DeckUpdateBase(data)
{
    [JsonProperty("deck_id")]
    public int DeckId = id;
}
