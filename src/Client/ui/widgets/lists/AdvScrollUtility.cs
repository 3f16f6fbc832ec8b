namespace Brannock.AdvScroll;

public static class AdvScrollUtility
{
    public static AdvScrollData GetScrollData<T>(List<T> data) => GetScrollData<T, AdvScrollData>(data);

    /// <summary>Makes the data of a list out of its items.</summary>
    public static TResult GetScrollData<T, TResult>(List<T> data)
        where TResult : AdvScrollData, new()
    {
        var result = new TResult();
        result.SetData(data);
        return result;
    }
}
