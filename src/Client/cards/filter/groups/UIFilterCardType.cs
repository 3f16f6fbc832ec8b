/*
 * Keeps cards whose type equals the one that the toggle's category stands for.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterCardType : UIToggleFilterBase
{
    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.Type == GetCardType(toggle);

    /// <summary>
    /// A category outside these four gives None, so it matches only a card whose type is None.
    /// </summary>
    private static CardType GetCardType(ToggleFilter toggle) => toggle.Category switch
    {
        FilterCategory.CardType_Shield => CardType.Shield,
        FilterCategory.CardType_Unit => CardType.Unit,
        FilterCategory.CardType_Spell => CardType.Spell,
        FilterCategory.CardType_Legendary => CardType.Legendary,
        _ => CardType.None,
    };
}
