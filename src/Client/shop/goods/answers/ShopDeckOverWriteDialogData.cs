public sealed class ShopDeckOverWriteDialogData(DialogResult result, int deckNumber) : DialogResultData(result)
{
    /// <summary>The chosen place, from 1.</summary>
    public int DeckNumber => deckNumber;
}
