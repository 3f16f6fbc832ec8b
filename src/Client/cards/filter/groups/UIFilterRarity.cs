/*
 * Matches the rarity of cards and shields with that of the toggle.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterRarity : UIToggleFilterBase
{
    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.Rarity == GetRarity(toggle);

    protected override bool executeToggleFilter(IShield shield, ToggleFilter toggle) => shield.Rarity == GetRarity(toggle);

    /// <summary>
    /// The two enums run in opposite directions: Rarity_N gives N + 0, the category just before it
    /// N + 1.
    /// </summary>
    private static CardRarity GetRarity(ToggleFilter toggle) =>
        toggle.Category is >= FilterCategory.Rarity_EX and <= FilterCategory.Rarity_N ? CardRarity.N + (FilterCategory.Rarity_N - toggle.Category) : CardRarity.None;
}
