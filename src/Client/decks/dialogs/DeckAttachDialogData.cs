public sealed class DeckAttachDialogData(DialogResult result, int deckNumber) : DialogResultData(result)
{
    /// <summary>The place in the deck list, from 1.</summary>
    public int DeckNumber { get; } = deckNumber;
}
