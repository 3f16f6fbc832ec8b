using Engine;

namespace Brannock.ScrollView;

/// <summary>What a <see cref="ScrollViewController"/> hands to its items. Every kind of list has its own.</summary>
public abstract class ScrollData
{
    /// <summary>The data as the kind that an item expects; null, and an error, for any other.</summary>
    public static T? ConvertTo<T>(ScrollData? scrollData)
        where T : ScrollData
    {
        if (scrollData is null or T)
            return (T?)scrollData;
        Log.Error($"[{scrollData.GetType().Name}]: Could not convert scrollData to {typeof(T).Name}");
        return null;
    }
}
