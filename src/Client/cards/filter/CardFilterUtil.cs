using Game.Cards;

namespace Game.CardFilter;

public static class CardFilterUtil
{
    /// <summary>The cards of a finish, or that the player owns, lacks or has marked. For any other category the list itself comes back.</summary>
    public static List<ICard> FilterExecute(List<ICard> cards, FilterCategory category) => category switch
    {
        FilterCategory.Card_Normal => cards.FindAll(card => card.CardEffect == CardEffect.Normal),
        FilterCategory.Card_Holo => cards.FindAll(card => card.CardEffect == CardEffect.Hologram),
        FilterCategory.Card_Own => cards.FindAll(card => GameDatabase.UserCard.HasCard(card.MasterId)),
        FilterCategory.Card_NotOwn => cards.FindAll(card => !GameDatabase.UserCard.HasCard(card.MasterId)),
        FilterCategory.Card_Bookmark => cards.FindAll(card => GameDatabase.UserCard.IsCardBookmark(card.MasterId)),
        _ => cards,
    };
}
