using System.Diagnostics.CodeAnalysis;
using Engine;

public static class Util
{
    /// <param name="perc">From 0, never, to 1, always.</param>
    public static bool PercentChance(float perc) => Chance.Source.NextSingle() < perc;

    /// <summary>Cuts what is longer than that.</summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? StringMaxLength(string? s, int maxLength) => s is null || s.Length <= maxLength ? s : s[..maxLength];

    /// <summary>The default of the type for an empty list.</summary>
    public static T? RandomElement<T>(IList<T> list) => list.Count == 0 ? default : list[Chance.Source.Next(list.Count)];

    public static T StringToEnum<T>(string enumString)
        where T : struct, Enum =>
        Enum.Parse<T>(enumString);
}
