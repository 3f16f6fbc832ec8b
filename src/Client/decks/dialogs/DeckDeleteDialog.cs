/// <summary>Asks before a deck is deleted.</summary>
public sealed class DeckDeleteDialog : CommonDialog;
