namespace Brannock.AdvScroll;

/// <summary>The items of a list, of whatever type the list's rows expect.</summary>
public class AdvScrollData
{
    private readonly List<object?> data = [];

    public int Count => data.Count;

    /// <summary>Adds items after those that are there.</summary>
    public void SetData<T>(List<T> inputData)
    {
        data.EnsureCapacity(data.Count + inputData.Count);
        foreach (var item in inputData)
            data.Add(item);
    }

    public List<T?> GetData<T>() => data.ConvertAll(item => (T?)item);

    public T? GetData<T>(int index) => (T?)data[index];
}
