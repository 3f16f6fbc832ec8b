using Game.Cards;

namespace Game.CardScroller;

/// <summary>A card with the number of copies that the player owned when its cell was bound.</summary>
public class ScrollCardHelper(ICard card)
{
    public ICard Card { get; } = card;

    public int Count { get; } = GameDatabase.UserCard.GetCardCount(card.MasterId);

    public virtual bool IsGrayscale => Count < 1;

    public virtual int DisplayCount => Count;
}
