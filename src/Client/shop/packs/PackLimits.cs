using static ShopTopReceiveData;

namespace Game.Shop;

/// <summary>How often the player can still buy a pack. A form of which they have no record has not been bought yet.</summary>
public static class PackLimits
{
    private static User Player => GameDatabase.Player;

    public static int Tickets(CardPackTicket ticket) => Player.UserItemDic.GetValueOrDefault(ticket.MasterId)?.Num ?? 0;

    /// <summary>Null where the pack has no limit.</summary>
    public static int? Remaining(CardPack pack, Variation form) =>
        Player.UserLimitedCardPack.GetValueOrDefault(form.cardPackVariationId) is { } record ? record.LimitedPurchaseCount - record.UsedCount
        : pack.LimitedPurchaseCount > 0 ? pack.LimitedPurchaseCount
        : null;

    public static bool IsUsedUpToday(Variation form) =>
        form.variationType == CardPackVariationType.oneDay && Today(form).DailyPurchaseNum >= Today(form).DailyPurchaseLimit;

    /// <summary>Notes one purchase, however many packs it had.</summary>
    public static void Count(CardPack pack, Variation form)
    {
        var id = form.cardPackVariationId;
        if (pack.LimitedPurchaseCount > 0)
        {
            Player.UserLimitedCardPack.TryAdd(id, new() { CardPackId = pack.cardPackId, CardPackVariationId = id, LimitedPurchaseCount = pack.LimitedPurchaseCount });
            Player.UserLimitedCardPack[id].UsedCount++;
        }

        if (form.variationType == CardPackVariationType.oneDay)
            Today(form).DailyPurchaseNum++;
    }

    private static Variation Today(Variation form) => Player.UserCardPackVariation.GetValueOrDefault(form.cardPackVariationId, form);
}
