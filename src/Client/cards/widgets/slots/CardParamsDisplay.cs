using Engine;

namespace Game.Cards;

/// <summary>A card's numbers, laid over its picture. The template may lack any of them; a spell has none.</summary>
public sealed class CardParamsDisplay : Component
{
    [Fill]
    public Label? LvText, HPText, ATText, DFText, AGText, RGText;

    private bool isWanted, hasNumbers;

    public void Setup(ICard card)
    {
        LvText?.Text = $"{card.Level}";
        HPText?.Text = $"{card.MaxHp}";
        ATText?.Text = $"{card.Atk}";
        DFText?.Text = $"{card.Def}";
        AGText?.Text = $"{card.Agi}";
        RGText?.Text = $"{card.Range}";
        hasNumbers = card.Type != CardType.Spell;
        Show(isWanted);
    }

    public void Show(bool value)
    {
        isWanted = value;
        SceneObject.SetActive(value && hasNumbers);
    }
}
