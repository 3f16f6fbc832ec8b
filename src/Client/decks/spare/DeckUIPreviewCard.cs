namespace Game.Decks;

/// <summary>A card's slot whose numbers stay as its template has them.</summary>
public sealed class DeckUIPreviewCard : DeckUICard
{
    protected override void OnCreated() => OnSetup();
}
