/*
 * Looks up one item in a sorted list by halving the range that can still hold it.
 */
namespace Brannock.Utility;

public static class ArrayUtils
{
    /// <summary>Finds an item in a list that the comparer's order has sorted.</summary>
    public static TItem? BinarySearch<TItem, TValue>(TValue value, IReadOnlyList<TItem> list, ICustomComparer<TValue, TItem> comparer)
    {
        // The count is tested first because list[0] and list[^1] would throw on an empty list.
        if (list.Count == 0 || comparer.Compare(value, list[0]) < 0 || comparer.Compare(value, list[^1]) > 0)
            return default;
        var low = 0;
        var high = list.Count - 1;
        while (low <= high)
        {
            // With five items the first middle is 2; a greater value moves low to 3, and the next
            // middle is 3.
            var middle = (low + high) / 2;
            var order = comparer.Compare(value, list[middle]);
            if (order == 0)
                return list[middle];
            if (order < 0)
                high = middle - 1;
            else
                low = middle + 1;
        }

        return default;
    }
}
