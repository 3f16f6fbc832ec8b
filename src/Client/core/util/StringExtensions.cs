/*
 * Tests and extends strings by ordinal comparison, so case counts and culture does not.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brannock.Extensions;

public static class StringExtensions
{
    /// <summary>
    /// May be called on null; false tells the compiler that text is not null.
    /// </summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static List<string> AsArray(this string text) => [text];

    public static bool FastStartsWith(this string text, string value) => text.StartsWith(value, StringComparison.Ordinal);

    public static bool FastEndsWith(this string text, string value) => text.EndsWith(value, StringComparison.Ordinal);

    /// <summary>
    /// Adds end whole, even after a partial match: "ab" with "bc" gives "abbc".
    /// </summary>
    public static string EnsureEndsWith(this string text, string end) => text.FastEndsWith(end) ? text : text + end;
}
