using Game.Cards;

namespace Game.CardScroller;

/// <summary>A shield with the number of copies that the player owned when its cell was bound.</summary>
public class ScrollShieldHelper(IShield shield)
{
    public IShield Shield { get; } = shield;

    public int Count { get; } = GameDatabase.UserCard.GetShieldCount(shield.MasterShieldId);

    public virtual bool IsGrayscale => Count < 1;

    public virtual int DisplayCount => Count;
}
