namespace Server.Cards;

/// <summary>Medals for cards and shields: what recycling one gives and what crafting one takes.</summary>
internal static class CardPrices
{
    // By rarity from N to EX.
    private static readonly int[] RecycleMedals = [5, 10, 30, 100, 300, 300];
    private static readonly int[] CraftMedals = [30, 60, 150, 500, 1500, 1500];

    public static int Recycle(int rarity, bool isFoil) => RecycleMedals[rarity - 1] * (isFoil ? 3 : 1);

    public static int Craft(int rarity, bool isFoil) => CraftMedals[rarity - 1] * (isFoil ? 3 : 1);
}
