namespace Server.Shop;

/// <summary>How often a form may be bought, and within which day or month; within all time where there is no period.</summary>
internal sealed record PackLimit(int Most, DateTime? Period)
{
    /// <summary>Null where there is no limit.</summary>
    public static PackLimit? Of(PackOffer offer, PackForm form, DateTime now) =>
        form.Kind == PackFormKind.Daily ? new(1, now.Date)
        : offer.Limit > 0 ? new(offer.Limit, offer.IsMonthly ? Offers.MonthOf(now) : null)
        : null;
}
