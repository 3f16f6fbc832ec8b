using Engine;

/// <summary>A component of which the game has one. A second one takes the place of the first, and says so.</summary>
public abstract class SingletonComponent<T> : Component
    where T : SingletonComponent<T>
{
    private static T? instance;

    /// <summary>The one that there is, even where its own creation is still to come; null when there is none.</summary>
    public static T? Instance
    {
        get
        {
            if (!instance.Exists())
                instance = Stage.Current.FindComponent<T>();
            return instance;
        }
    }

    protected override void OnCreated()
    {
        Log.Info(typeof(T).Name);
        if (instance.Exists() && instance != this)
            Log.Error($"already exist singleton {typeof(T).Name}");
        instance = (T)this;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
