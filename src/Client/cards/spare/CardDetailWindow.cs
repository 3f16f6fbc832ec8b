using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>A card's numbers as plain text, with its art as the second child. A click hides it.</summary>
public sealed class CardDetailWindow : ButtonBase
{
    private Picture? cardImage;

    public void ShowDetailWindow(ICard card)
    {
        Show(true);
        SetText($"\n{card.Name} LV:{card.Level}\n\n HP:{card.Hp}/{card.MaxHp}, AT:{card.Atk}\n DF:{card.Def}, AGI:{card.Agi}, RNG:{card.Range}\n\n");
        cardImage?.Sprite = card.Sprite;
    }

    public void ShowDetailsWindow(IShield shield) => SetText($"\nLife:{shield.Life.Value}, LP:{shield.MaxLife}\n\n");

    protected override void onSetup()
    {
        base.onSetup();
        cardImage = ChildComponent<Picture>(1);
    }

    protected override void onClick() => Hide(true);
}
