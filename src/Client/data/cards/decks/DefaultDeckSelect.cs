using Game.Cards;
using Newtonsoft.Json;

/// <summary>Tells the server which of the starter decks the player has chosen.</summary>
public sealed class DefaultDeckSelect(Element element)
{
    [JsonProperty("element")]
    public Element Element = element;
}
