using Game.Cards;

namespace Game.CardFilter;

public static class CardFilterUtil
{
    public static List<ICard> FilterExecute(List<ICard> cards, FilterCategory category) => cards.FindAll(card => Passes(card, category));

    /// <summary>Whether a card has a finish, or the player owns, lacks or has marked it. Any other category lets it pass.</summary>
    public static bool Passes(ICard card, FilterCategory category) => category switch
    {
        FilterCategory.Card_Normal => card.CardEffect == CardEffect.Normal,
        FilterCategory.Card_Holo => card.CardEffect == CardEffect.Hologram,
        FilterCategory.Card_Own => GameDatabase.UserCard.HasCard(card.MasterId),
        FilterCategory.Card_NotOwn => !GameDatabase.UserCard.HasCard(card.MasterId),
        FilterCategory.Card_Bookmark => GameDatabase.UserCard.IsCardBookmark(card.MasterId),
        _ => true,
    };
}
