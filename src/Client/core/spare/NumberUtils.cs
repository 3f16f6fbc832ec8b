using System.Globalization;

namespace Brannock.Utility;

public static class NumberUtils
{
    public static StaticRandom Random { get; } = new();

    /// <summary>Groups the digits as the player is used to; 0 gives the empty text.</summary>
    public static string CommaDelimited(int number) => number.ToString("#,#", CultureInfo.CurrentCulture);

    public static string CommaDelimited(double number) => number.ToString("#,#.#", CultureInfo.CurrentCulture);

    /// <summary>From min up to, but without, max.</summary>
    public static int RandomInt(int min, int max) => Random.Next(min, max);

    public static double RandomDouble() => Random.NextDouble();
}
