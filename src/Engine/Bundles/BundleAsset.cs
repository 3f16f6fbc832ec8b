namespace Engine;

/// <summary>One asset of a bundle, loaded once and then handed to all who ask, until its bundle goes.</summary>
internal sealed class BundleAsset(Bundle bundle, BundleFile file, BundleEntry entry, IAssetLoader loader)
{
    private readonly Lock gate = new();
    private readonly WeakReference<object?> lastLoaded = new(null);
    private object? asset;
    private bool isLoading;

    public BundleEntry Entry { get; } = entry;

    public IAssetLoader Loader { get; } = loader;

    /// <summary>What the asset refers to.</summary>
    public IEnumerable<BundleAsset> Parts => Entry.References.SelectMany(name => bundle.Named(name).FirstOrDefault([]));

    /// <summary>The asset, or null when it cannot be loaded, which is logged.</summary>
    public object? Get()
    {
        lock (gate)
        {
            if (asset.Exists())
                return asset;
            if (bundle.IsDestroyed)
                return null;
            asset = FindInUse() ?? TryLoad();
            lastLoaded.SetTarget(asset);
            return asset;
        }
    }

    /// <summary>From now on the asset stays only as long as somebody uses it. Who asks for it later gets the same one, or one loaded anew.</summary>
    public void LetGo()
    {
        lock (gate)
            asset = null;
    }

    public void Unload()
    {
        lock (gate)
        {
            if (FindInUse() is { } loaded)
                Loader.Unload(loaded);
            asset = null;
        }
    }

    private object? FindInUse() => lastLoaded.TryGetTarget(out var loaded) && loaded.Exists() ? loaded : null;

    private object? TryLoad()
    {
        try
        {
            return Load();
        }
        catch (Exception error)
        {
            Log.Failure($"The {Entry.Kind} \"{Entry.Name}\" of the bundle \"{bundle.Name}\" cannot be loaded", error);
            return null;
        }
    }

    private object Load()
    {
        if (isLoading)
            throw new InvalidDataException("The asset refers to itself.");
        isLoading = true;
        try
        {
            return Loader.Load(new AssetData(bundle, Entry, file.Read(Entry), Loader.NeedsMainThread));
        }
        finally
        {
            isLoading = false;
        }
    }
}
