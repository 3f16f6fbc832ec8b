using Brannock.Utility;
using Engine;

/// <summary>Offers <see cref="GameCacheUtils"/> as a component.</summary>
public sealed class CacheManager : Component
{
    private static CacheManager? instance;

    public static CacheManager? Instance => instance.Exists() ? instance : null;

    public void SetData(CacheName name, object data) => GameCacheUtils.SetData(name, data);

    public T? GetData<T>(CacheName name) => GameCacheUtils.GetData<T>(name);

    public void ClearData(CacheName name) => GameCacheUtils.ClearData(name);

    protected override void OnCreated()
    {
        if (Instance is null)
            instance = this;
        else
            Log.Error("[CacheManager]: Multiple instance detected!");
    }
}
