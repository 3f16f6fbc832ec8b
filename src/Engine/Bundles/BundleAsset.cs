namespace Engine;

/// <summary>One asset of a bundle, loaded once and then handed to all who ask, until its bundle goes.</summary>
internal sealed class BundleAsset(Bundle bundle, BundleFile file, BundleEntry entry, IAssetLoader loader)
{
    private readonly Lock gate = new();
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
            return bundle.IsDestroyed ? null : asset = TryLoad();
        }
    }

    public void Unload()
    {
        lock (gate)
        {
            if (asset.Exists())
                Loader.Unload(asset);
            asset = null;
        }
    }

    private object? TryLoad()
    {
        try
        {
            return Load();
        }
        catch (Exception error)
        {
            Log.Error($"The {Entry.Kind} \"{Entry.Name}\" of the bundle \"{bundle.Name}\" cannot be loaded", error);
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
