/*
 * Picks a sort key by category and hands it to one of two private helpers, with or without a
 * second key. A sort returns a new list and leaves the given one in its order, so callers must use
 * the result.
 */
namespace Game.Cards;

/// <summary>
/// Orders lists of cards and of shields. What is equal in the chosen value is ordered by master id, the other way round.
/// For a category that does not apply, the given list itself comes back.
/// </summary>
public static class CardSortUtil
{
    /// <summary>
    /// Master ids need no second key. LP belongs to shields and falls through to the unsorted list.
    /// </summary>
    public static List<ICard> SortCard(List<ICard> cards, SortCategory category, SortOrder order) => category switch
    {
        SortCategory.MasterID => Sort(cards, card => card.MasterId, order),
        SortCategory.Rarity => Sort(cards, card => card.Rarity, card => card.MasterId, order),
        SortCategory.Level => Sort(cards, card => card.Level, card => card.MasterId, order),
        SortCategory.HP => Sort(cards, card => card.MaxHp, card => card.MasterId, order),
        SortCategory.Attack => Sort(cards, card => card.Atk, card => card.MasterId, order),
        SortCategory.Defense => Sort(cards, card => card.Def, card => card.MasterId, order),
        SortCategory.Speed => Sort(cards, card => card.Agi, card => card.MasterId, order),
        SortCategory.Range => Sort(cards, card => card.Range, card => card.MasterId, order),
        SortCategory.RateTotal => Sort(cards, card => card.RateTotal, card => card.MasterId, order),
        SortCategory.RateAverage => Sort(cards, card => card.RateAverage, card => card.MasterId, order),
        _ => cards,
    };

    /// <summary>
    /// Battle values such as HP, attack or range fall through here, as they are sorted for cards
    /// only.
    /// </summary>
    public static List<IShield> SortShield(List<IShield> shields, SortCategory category, SortOrder order) => category switch
    {
        SortCategory.MasterID => Sort(shields, shield => shield.MasterShieldId, order),
        SortCategory.Rarity => Sort(shields, shield => shield.Rarity, shield => shield.MasterShieldId, order),
        SortCategory.LP => Sort(shields, shield => shield.MaxLife, shield => shield.MasterShieldId, order),
        SortCategory.RateTotal => Sort(shields, shield => shield.RateTotal, shield => shield.MasterShieldId, order),
        SortCategory.RateAverage => Sort(shields, shield => shield.RateAverage, shield => shield.MasterShieldId, order),
        _ => shields,
    };

    /// <summary>
    /// LINQ sorts are stable, so entries with the same key keep their given order in both
    /// directions.
    /// </summary>
    private static List<T> Sort<T, TKey>(List<T> items, Func<T, TKey> key, SortOrder order) =>
        [.. order == SortOrder.Desc ? items.OrderByDescending(key) : items.OrderBy(key)];

    /// <summary>
    /// Turning the id order around too makes one direction the mirror of the other, as long as ids
    /// differ. With ids 1 and 2 at HP 5 and id 3 at HP 3, descending gives 1, 2, 3 and ascending 3,
    /// 2, 1.
    /// </summary>
    private static List<T> Sort<T, TKey>(List<T> items, Func<T, TKey> key, Func<T, int> id, SortOrder order) =>
        [.. order == SortOrder.Desc ? items.OrderByDescending(key).ThenBy(id) : items.OrderBy(key).ThenByDescending(id)];
}
