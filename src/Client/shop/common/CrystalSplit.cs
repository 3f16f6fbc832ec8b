/*
 * Divides a price between free and toll crystals in the order the payment type sets, and only
 * calculates: no balance changes here.
 */
namespace Game.Shop;

/// <summary>How a price falls on the two balances, and what they cannot cover.</summary>
public readonly record struct CrystalSplit(int FromFree, int FromToll, int Shortage)
{
    public bool IsCovered => Shortage == 0;

    /// <summary>For the player's present balances.</summary>
    public static CrystalSplit Of(int price, CrystalPaymentType type) => Of(price, type, GameDatabase.Player.FreeCrystal, GameDatabase.Player.TollCrystal);

    public static CrystalSplit Of(int price, CrystalPaymentType type, int free, int toll)
    {
        // The first currency pays up to its balance, the second only the rest. With price 100,
        // free 30 and toll 50, freeTollCrystal takes 30 and 50 and leaves a Shortage of 20.
        return type switch
        {
            CrystalPaymentType.freeCrystalOnly => Taking(Math.Min(price, free), 0),
            CrystalPaymentType.freeTollCrystal => Taking(Math.Min(price, free), Math.Clamp(price - free, 0, toll)),
            CrystalPaymentType.tollCrystalOnly => Taking(0, Math.Min(price, toll)),
            CrystalPaymentType.tollFreeCrystal => Taking(Math.Clamp(price - toll, 0, free), Math.Min(price, toll)),
            _ => default,
        };

        CrystalSplit Taking(int fromFree, int fromToll) => new(fromFree, fromToll, price - fromFree - fromToll);
    }
}
