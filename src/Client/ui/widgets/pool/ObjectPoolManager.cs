using Engine;

namespace Brannock.ObjectPool;

/// <summary>Keeps objects whose work is done and hands them out again. When there are too many, it lets some of the idle ones go, by and by.</summary>
public sealed class ObjectPoolManager : Component
{
    /// <summary>The pause between two removals, in seconds, so that many at once don't hold up a frame.</summary>
    private const float RemovalPause = 0.5f;

    private static ObjectPoolManager? instance;

    private readonly List<ObjectPoolBase> pool = [];

    /// <summary>The number of objects from which on idle ones go.</summary>
    [Fill]
    private int GC_POOL_SIZE = 100;

    public static ObjectPoolManager? Instance => instance.Exists() ? instance : null;

    /// <summary>Where idle rectangles wait.</summary>
    [Fill]
    public Canvas? PoolCanvas { get; set; }

    /// <summary>Hands out an idle copy of a template, or a new one.</summary>
    public T RequestObject<T>(ObjectPoolBase template, CreateObjectCallback<T>? callback = null)
        where T : ObjectPoolBase
    {
        var handedOut = FindObject<T>(template) ?? (T)CreateObject(template);
        handedOut.InitializeActivated(true);
        callback?.Invoke(handedOut);
        return handedOut;
    }

    /// <summary>The first idle copy of a template.</summary>
    public T? FindObject<T>(ObjectPoolBase template)
        where T : ObjectPoolBase
        => pool.Find(pooled => pooled.OriginPrefab == template && !pooled.IsActive && pooled.Exists()) as T;

    public ObjectPoolBase CreateObject(ObjectPoolBase template)
    {
        var created = (ObjectPoolBase)template.CopyObject(IdlePlace(template));
        created.OriginPrefab = template;
        pool.Add(created);
        return created;
    }

    /// <summary>Destroys all objects, those at work too.</summary>
    public void Clear()
    {
        foreach (var pooled in pool)
            pooled.SceneObject.Destroy();
        pool.Clear();
    }

    internal SceneObject IdlePlace(ObjectPoolBase pooled) =>
        pooled.Transform.IsRect && PoolCanvas.Exists() ? PoolCanvas.SceneObject : SceneObject;

    protected override void OnCreated() => instance = this;

    protected override void OnUpdated()
    {
        // Some are destroyed together with what they were put on.
        pool.RemoveAll(static pooled => pooled.IsDestroyed);
        // What is taken back in this frame stays until the next, so that whoever waits for its end finds it done and not destroyed.
        if (pool.Count > GC_POOL_SIZE && pool.Exists(MayGo))
            Thin();
        for (var i = 0; i < pool.Count; i++)
        {
            if (pool[i] is { IsActive: true, IsRelease: true } pooled)
                pooled.InitializeReleased();
        }
    }

    protected override void OnDestroyed() => Clear();

    private static bool MayGo(ObjectPoolBase pooled) => pooled is { IsRemove: true, IsActive: false };

    private void Thin()
    {
        Log.Info("object pool gc runing");
        var count = 0;
        foreach (var pooled in pool.ToArray())
        {
            if (!MayGo(pooled))
                continue;
            pool.Remove(pooled);
            pooled.SceneObject.Destroy(count * RemovalPause);
            if (++count > GC_POOL_SIZE / 2)
                break;
        }

        Log.Info($"object pool gc count = {count}");
    }
}
