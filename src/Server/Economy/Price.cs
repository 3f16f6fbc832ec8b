namespace Server.Economy;

/// <summary>What something costs.</summary>
/// <param name="MasterId">The row of the card, shield, box or ticket that is handed in.</param>
/// <param name="Otherwise">The other kind of crystal, where that may make up for what is lacking.</param>
internal sealed record Price(RewardKind Kind, int Count, int? MasterId = null, RewardKind? Otherwise = null)
{
    /// <summary>Free crystals first, then paid ones.</summary>
    public static Price Crystals(int count) => new(RewardKind.FreeCrystal, count, Otherwise: RewardKind.PaidCrystal);

    public static Price Crystals(int count, bool isPaidOnly) => isPaidOnly ? Of(Reward.PaidCrystals(count)) : Crystals(count);

    /// <summary>Exactly these things.</summary>
    public static Price Of(Reward things) => new(things.Kind, things.Count, things.MasterId);
}
