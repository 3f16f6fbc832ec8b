/*
 * Passes its calls on to the static GameCacheUtils and holds no cached data itself. On creation it
 * offers itself as the sole instance, which callers reach through Instance and must check for
 * null.
 */
using Brannock.Utility;
using Engine;

/// <summary>Offers <see cref="GameCacheUtils"/> as a component.</summary>
public sealed class CacheManager : Component
{
    private static readonly SoleInstance<CacheManager> instance = new("[CacheManager]: Multiple instance detected!");

    public static CacheManager? Instance => instance.Current;

    public void SetData(CacheName name, object data) => GameCacheUtils.SetData(name, data);

    public T? GetData<T>(CacheName name) => GameCacheUtils.GetData<T>(name);

    public void ClearData(CacheName name) => GameCacheUtils.ClearData(name);

    protected override void OnCreated() => instance.TryBecome(this);
}
