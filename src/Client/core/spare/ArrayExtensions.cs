/*
 * Lets callers treat a null array as an empty one, both in tests and when collecting distinct
 * items.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brannock.Extensions;

public static class ArrayExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this T[]? array) => array is null || array.Length == 0;

    public static HashSet<T> AsHashSet<T>(this T[]? array) => [.. array ?? []];
}
