using Game.Cards;
using System.Globalization;
using Engine;

namespace Game.Shop;

/// <summary>How the shop writes amounts.</summary>
public static class ShopText
{
    public static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>The word that follows a number.</summary>
    public static string Unit(int value, string term) => Localization.Format(term, value);

    /// <summary>A number followed by its unit.</summary>
    public static string With(int value, string unitTerm) => Number(value) + Unit(value, unitTerm);

    public static string Crystals(int value) => With(value, "Shop/shop_6");

    public static string Change(int before, int after) => $"{Number(before)} → {Number(after)}";

    /// <summary>How many more times something can be bought.</summary>
    public static string Remaining(int count) => Localization.Format("Shop/shop_78", count);

    /// <summary>An unknown rarity is called N.</summary>
    public static string Rarity(int rarity) => $"{(rarity is >= (int)CardRarity.N and <= (int)CardRarity.EX ? (CardRarity)rarity : CardRarity.N)}";

    /// <summary>A rate in percent, without its sign.</summary>
    public static string Rate(float rate) => rate.ToString("0.#######", CultureInfo.InvariantCulture);

    /// <summary>The rate of one among some that are equally likely.</summary>
    public static string Share(int count) => Math.Round(100.0 / count, 4, MidpointRounding.AwayFromZero).ToString(CultureInfo.InvariantCulture);
}
