/*
 * Matches a card's element with that of the toggle.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterElement : UIToggleFilterBase
{
    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.Element == GetElement(toggle);

    /// <summary>
    /// Relies on both enums keeping the same order: the category after Element_Light gives
    /// Element.Light + 1.
    /// </summary>
    private static Element GetElement(ToggleFilter toggle) =>
        toggle.Category is >= FilterCategory.Element_Light and <= FilterCategory.Element_Water ? Element.Light + (toggle.Category - FilterCategory.Element_Light) : Element.None;
}
