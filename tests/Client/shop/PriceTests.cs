/*
 * Checks how CrystalSplit divides a price between free and paid crystals, and how ShopText writes
 * rates and shares.
 */
using Game.Shop;
using Xunit;

namespace Client.Tests;

public sealed class PriceTests
{
    /// <summary>
    /// The numbers are price, free part, paid part and shortage. With freeTollCrystal, 150 takes 30
    /// free, then 100 paid, and 20 are missing.
    /// </summary>
    [Theory]
    [InlineData(CrystalPaymentType.freeCrystalOnly, 50, 30, 0, 20)]
    [InlineData(CrystalPaymentType.freeTollCrystal, 20, 20, 0, 0)]
    [InlineData(CrystalPaymentType.freeTollCrystal, 50, 30, 20, 0)]
    [InlineData(CrystalPaymentType.freeTollCrystal, 150, 30, 100, 20)]
    [InlineData(CrystalPaymentType.tollCrystalOnly, 100, 0, 100, 0)]
    [InlineData(CrystalPaymentType.tollCrystalOnly, 150, 0, 100, 50)]
    [InlineData(CrystalPaymentType.tollFreeCrystal, 110, 10, 100, 0)]
    [InlineData(CrystalPaymentType.present, 500, 0, 0, 0)]
    public void A_price_falls_on_thirty_free_and_a_hundred_paid_crystals(CrystalPaymentType type, int price, int fromFree, int fromPaid, int shortage) =>
        Assert.Equal(new CrystalSplit(fromFree, fromPaid, shortage), CrystalSplit.Of(price, type, 30, 100));

    [Fact]
    public void Rates_are_written_plainly()
    {
        // Rates show neither trailing zeros nor an exponent.
        Assert.Equal(["70", "7.5", "0.0001", "1.2308"], ((float[])[70, 7.5f, 0.0001f, 1.2308f]).Select(ShopText.Rate));
        // A share is a hundred divided by the number, to four decimals at most: 6 gives 16.6667.
        Assert.Equal(["100", "33.3333", "16.6667", "12.5"], ((int[])[1, 3, 6, 8]).Select(ShopText.Share));
    }
}
