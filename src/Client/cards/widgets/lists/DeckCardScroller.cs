using Game.CardScroller;

namespace Game.DeckEdit;

/// <summary>The list of a page of cards.</summary>
public sealed class DeckCardScroller : CellScroller<ScrollCardResponse>
{
    /// <summary>Shows or hides the numbers on all cells, whichever cards these show later.</summary>
    public void OnUpdateParamsDisplay(bool value)
    {
        foreach (var row in Elements.Cast<CardScrollElement>())
            row.OnUpdateParamsDisplay(value);
    }
}
