/*
 * Request body that names a deck by its id.
 */
using Newtonsoft.Json;

public sealed class DeckDeleteSendData
{
    [JsonProperty("deck_id")]
    public int DeckId;
}
