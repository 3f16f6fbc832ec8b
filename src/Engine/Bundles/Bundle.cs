namespace Engine;

/// <summary>
/// A file full of assets. Each is loaded when it is first asked for and then shared. Names are exact, upper and lower case included.
/// </summary>
public sealed class Bundle : EngineObject
{
    private readonly BundleFile file;
    private readonly OpenBundles openBundles;
    private readonly List<BundleAsset> assets = [];
    private readonly ILookup<string, BundleAsset> byName;

    internal Bundle(string name, BundleFile file, OpenBundles openBundles)
    {
        Name = name;
        this.file = file;
        this.openBundles = openBundles;
        foreach (var entry in file.Entries)
        {
            if (AssetLoaders.Find(entry.Kind) is { } loader)
                assets.Add(new BundleAsset(this, file, entry, loader));
            else
                Log.Warning($"The bundle \"{name}\" holds \"{entry.Name}\" of the unknown kind {entry.Kind}");
        }

        byName = assets.ToLookup(asset => asset.Entry.Name);
        AssetNames = [.. file.Entries.Select(entry => entry.Name).Distinct()];
        openBundles.Add(this);
    }

    /// <summary>The bundles that are open, in the order of their opening.</summary>
    public static IReadOnlyList<Bundle> Open => Stage.Current.Service<OpenBundles>().List;

    public string Name { get; }

    public IReadOnlyList<string> AssetNames { get; }

    /// <exception cref="IOException">There is no such file, or it cannot be read.</exception>
    /// <exception cref="InvalidDataException">It is no whole bundle.</exception>
    public static Bundle FromFile(string name, string path) => new(name, new BundleFile(path), Stage.Current.Service<OpenBundles>());

    /// <exception cref="InvalidDataException">The bytes are no whole bundle.</exception>
    public static Bundle FromMemory(string name, ReadOnlyMemory<byte> content) =>
        new(name, new BundleFile(content), Stage.Current.Service<OpenBundles>());

    /// <summary>An asset of any open bundle.</summary>
    public static T? Find<T>(string name)
        where T : class
    {
        foreach (var bundle in Open)
        {
            if (bundle.Load<T>(name) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>Gives up all loaded assets that nobody uses. They are loaded again when somebody asks for them.</summary>
    public static void ReleaseUnused()
    {
        foreach (var bundle in Open)
            bundle.assets.ForEach(asset => asset.LetGo());
    }

    public bool Contains(string name) => AssetNames.Contains(name);

    /// <summary>Loads an asset at once.</summary>
    /// <returns>Null when the bundle has none of this name and type, or when it is damaged.</returns>
    public object? Load(string name, Type type) => LoadAll(byName[name], type).FirstOrDefault();

    public T? Load<T>(string name)
        where T : class
        => Load(name, typeof(T)) as T;

    /// <summary>Loads all assets of a type at once, in the order of their names.</summary>
    public List<T> LoadAll<T>()
        where T : class
        => [.. LoadAll(assets, typeof(T)).Cast<T>()];

    /// <summary>Loads an asset beside the frame.</summary>
    public AssetLoad LoadAsync(string name, Type type) => new(type, byName[name]);

    public AssetLoad LoadAsync<T>(string name)
        where T : class
        => LoadAsync(name, typeof(T));

    public AssetLoad LoadAllAsync(Type type) => new(type, assets);

    /// <summary>Loads an asset and those that it refers to, as far as they are of the type: an atlas and its sprites, say.</summary>
    public AssetLoad LoadWithPartsAsync(string name, Type type) =>
        new(type, byName[name].Concat(byName[name].SelectMany(asset => asset.Parts)).Distinct());

    /// <summary>Closes the bundle, which can then load no more.</summary>
    /// <param name="withAssets">Whether what was loaded from it ends too, wherever it is in use.</param>
    public void Unload(bool withAssets)
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        openBundles.Remove(this);
        if (withAssets)
            assets.ForEach(asset => asset.Unload());
        file.Dispose();
    }

    /// <summary>The assets of a name in each bundle that has any: in this one first, then in the others that are open.</summary>
    internal IEnumerable<IEnumerable<BundleAsset>> Named(string name)
    {
        if (byName.Contains(name))
            yield return byName[name];
        foreach (var other in openBundles.List)
        {
            if (other != this && other.byName.Contains(name))
                yield return other.byName[name];
        }
    }

    private IEnumerable<object> LoadAll(IEnumerable<BundleAsset> candidates, Type type)
    {
        if (IsDestroyed)
            yield break;
        foreach (var candidate in candidates)
        {
            if (candidate.Loader.Makes(type) && candidate.Get() is { } asset && type.IsInstanceOfType(asset))
                yield return asset;
        }
    }
}
