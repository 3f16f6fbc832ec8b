using Newtonsoft.Json;

/// <summary>The starter decks from which a new player chooses.</summary>
public sealed class DefaultDeckShowReceiveData
{
    [JsonProperty("decks")]
    public DefaultDeckData[]? Decks;
}
