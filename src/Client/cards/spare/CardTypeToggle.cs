using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>A toggle that stands for a type of cards.</summary>
public sealed class CardTypeToggle : ToggleBase
{
    [Fill]
    private CardType cardType;

    public CardType Type => cardType;

    public void SetCardTypeByObjectName() => cardType = Enum.Parse<CardType>(Name);
}
