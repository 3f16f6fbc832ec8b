namespace Brannock.Utility;

/// <summary>Keeps objects in memory until another screen takes them.</summary>
public static class GameCacheUtils
{
    private static readonly Dictionary<string, object?> dict = [];

    public static void SetData(CacheName name, object? data) => SetData(name.ToString(), data);

    public static void SetData(string name, object? data) => dict[name] = data;

    public static T? GetData<T>(CacheName name) => GetData<T>(name.ToString());

    /// <summary>The object of a name; nothing when there is none of that type.</summary>
    public static T? GetData<T>(string name) => dict.GetValueOrDefault(name) is T data ? data : default;

    public static void ClearData(CacheName name) => ClearData(name.ToString());

    public static void ClearData(string name) => dict.Remove(name);
}
