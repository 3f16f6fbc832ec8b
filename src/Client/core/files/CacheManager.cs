using Brannock.Utility;
using Engine;

/// <summary>Offers <see cref="GameCacheUtils"/> as a component.</summary>
public sealed class CacheManager : Component
{
    public static CacheManager? Instance { get; private set; }

    public void SetData(CacheName name, object data) => GameCacheUtils.SetData(name, data);

    public T? GetData<T>(CacheName name) => GameCacheUtils.GetData<T>(name);

    public void ClearData(CacheName name) => GameCacheUtils.ClearData(name);

    protected override void OnCreated()
    {
        if (Instance.Exists())
            Log.Error("[CacheManager]: Multiple instance detected!");
        else
            Instance = this;
    }
}
