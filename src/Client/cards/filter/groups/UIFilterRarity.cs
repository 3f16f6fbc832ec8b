using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterRarity : UIToggleFilterBase
{
    protected override List<ICard> executeToggleFilter(List<ICard> cards, ToggleFilter toggle) => cards.FindAll(card => card.Rarity == GetRarity(toggle));

    protected override List<IShield> executeToggleFilter(List<IShield> shields, ToggleFilter toggle) => shields.FindAll(shield => shield.Rarity == GetRarity(toggle));

    private static CardRarity GetRarity(ToggleFilter toggle) =>
        toggle.Category is >= FilterCategory.Rarity_EX and <= FilterCategory.Rarity_N ? CardRarity.N + (FilterCategory.Rarity_N - toggle.Category) : CardRarity.None;
}
