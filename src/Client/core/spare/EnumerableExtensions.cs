namespace Brannock.Extensions;

public static class EnumerableExtensions
{
    /// <summary>Copies a sequence whose exact length is known into an array.</summary>
    public static T[] ToArray<T>(this IEnumerable<T> source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var array = new T[count];
        var next = 0;
        foreach (var item in source)
            array[next++] = item;
        return array;
    }
}
