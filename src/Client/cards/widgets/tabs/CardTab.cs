/*
 * Binds the generic list page to cards: a tap's own index already is the place in Items, so
 * nothing is searched.
 */
using Engine;
using Game.Cards;
using Game.CardScroller;
using Game.DeckEdit;

namespace Game.CardTab;

public class CardTab : ListTab<ICard, ScrollCardResponse>
{
    [Fill]
    public DeckCardScroller CardScroller;

    public List<ICard> Cards => Items;

    protected override CellScroller<ScrollCardResponse> Scroller => CardScroller;

    protected override int IndexOf(ScrollCardResponse response) => response.Index;
}
