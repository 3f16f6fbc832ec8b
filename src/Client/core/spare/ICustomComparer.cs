namespace Brannock.Utility;

/// <summary>Compares a value with an item of another type, such as an id with its record.</summary>
public interface ICustomComparer<in TValue, in TItem>
{
    int Compare(TValue value, TItem item);
}
