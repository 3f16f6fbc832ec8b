using System.Globalization;
using Engine;

namespace Game.Shop;

/// <summary>How the shop writes amounts.</summary>
public static class ShopText
{
    public static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>A number followed by the term of its unit.</summary>
    public static string With(int value, string unitTerm) => Number(value) + Localization.Get(unitTerm);

    public static string Crystals(int value) => With(value, "Shop/shop_6");

    public static string Change(int before, int after) => $"{Number(before)} → {Number(after)}";

    /// <summary>How many more times something can be bought.</summary>
    public static string Remaining(int count) => Localization.Format("Shop/shop_78", count);
}
