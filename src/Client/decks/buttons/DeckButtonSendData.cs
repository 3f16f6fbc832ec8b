namespace Game.Decks;

/// <summary>The callbacks that a screen hands to every deck button that it makes.</summary>
public sealed class DeckButtonSendData(bool staysEmpty = false) : ValueBag(null, staysEmpty)
{
    public static DeckButtonSendData Empty { get; } = new(true);
}
