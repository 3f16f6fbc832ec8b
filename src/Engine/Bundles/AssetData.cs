namespace Engine;

/// <summary>What a loader gets: the bytes of one asset and a way to the others that it refers to.</summary>
public sealed class AssetData : IAssetSource
{
    private readonly Bundle? bundle;
    private readonly bool isOnMainThread;

    internal AssetData(Bundle bundle, BundleEntry entry, byte[] bytes, bool isOnMainThread)
    {
        this.bundle = bundle;
        this.isOnMainThread = isOnMainThread;
        Name = entry.Name;
        References = entry.References;
        Bytes = bytes;
    }

    /// <summary>An asset that stands alone.</summary>
    internal AssetData(string name, byte[] bytes)
    {
        Name = name;
        References = [];
        Bytes = bytes;
    }

    /// <summary>The asset's exact name.</summary>
    public string Name { get; }

    /// <summary>The names of the assets that this one refers to.</summary>
    public IReadOnlyList<string> References { get; }

    /// <summary>The loader may keep them.</summary>
    public byte[] Bytes { get; }

    /// <summary>An asset of the same bundle; else one of another bundle that is open.</summary>
    public object? Find(Type type, string name)
    {
        foreach (var asset in bundle?.Named(name).SelectMany(assets => assets) ?? [])
        {
            if (asset.Loader.Makes(type) && (isOnMainThread || !asset.Loader.NeedsMainThread) && asset.Get() is { } match && type.IsInstanceOfType(match))
                return match;
        }

        return null;
    }

    /// <exception cref="InvalidDataException">There is none.</exception>
    public T Get<T>(string name)
        where T : class
        => Find(typeof(T), name) as T ?? throw new InvalidDataException($"\"{Name}\" needs the {typeof(T).Name} \"{name}\", which no open bundle has.");
}
