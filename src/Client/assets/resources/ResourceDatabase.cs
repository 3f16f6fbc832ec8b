using Brannock.Resource;
using Engine;

/// <summary>Knows in which bundle each asset lies, and in which one each numbered picture.</summary>
[Fill]
public sealed class ResourceDatabase
{
    /// <summary>The file that the content build writes it to.</summary>
    public const string DefaultPath = "ResourceDatabase.xml";

    private readonly Dictionary<ushort, AssetBundleEntry> bundles = [];
    private readonly Dictionary<Hash128, AssetEntry> assets = [];
    private readonly Dictionary<string, CustomMapping> mappings = [];

    public List<AssetBundleEntry> AssetBundles { get; set; } = [];

    public List<AssetEntry> Assets { get; set; } = [];

    public List<CustomMappingData> CustomMappings { get; set; } = [];

    /// <summary>To be called before anything is asked.</summary>
    public void Initialize()
    {
        foreach (var bundle in AssetBundles)
            bundles[bundle.Id] = bundle;
        foreach (var asset in Assets)
        {
            if (!Hash128.TryParse(asset.Hash, out var hash) || !assets.TryAdd(hash, asset))
                Log.Info($"ERROR: {asset.AssetName}");
        }

        foreach (var mapping in CustomMappings)
            mappings[mapping.Name] = new CustomMapping(mapping);
    }

    /// <summary>Empty when nothing is known of the asset.</summary>
    public string? GetAssetBundleNameForResource(ResourceRef? resource) => Find(resource) is { } asset ? GetAssetBundleNameFromId(asset.AssetBundleId) : "";

    /// <summary>The bundles that hold some assets, each once.</summary>
    public List<string> GetAllBundleNames(IEnumerable<ResourceRef> resources)
    {
        var names = new List<string>();
        foreach (var resource in resources)
        {
            if (Find(resource) is not { } asset)
                Log.Error($"[GameResourceManager]: アセット：{resource.Name}はResourceDatabaseに入っていない。Tools → Resources → Update Database");
            else if (GetAssetBundleNameFromId(asset.AssetBundleId) is { } name && !names.Contains(name))
                names.Add(name);
        }

        return names;
    }

    public string? GetAssetBundleNameFromId(ushort id) => bundles.GetValueOrDefault(id)?.AssetBundleName;

    /// <summary>The bundle of a numbered picture; null when the mapping lacks the number, empty when there is no such mapping.</summary>
    public string? GetBundleNameForCustomMapping(string mappingName, int id) =>
        mappings.TryGetValue(mappingName, out var mapping) ? GetAssetBundleNameFromId(mapping.Get(id)) : "";

    public bool HasAsset(Hash128 hash) => assets.ContainsKey(hash);

    public Dictionary<string, ushort> GetAllAssetBundles() => AssetBundles.ToDictionary(bundle => bundle.AssetBundleName, bundle => bundle.Id);

    private AssetEntry? Find(ResourceRef? resource) => Hash128.TryParse(resource?.Hash, out var hash) ? assets.GetValueOrDefault(hash) : null;

    [Fill]
    public sealed class AssetBundleEntry
    {
        public string AssetBundleName { get; set; } = "";

        /// <summary>Never 0, which stands for no bundle.</summary>
        public ushort Id { get; set; }
    }

    [Fill]
    public sealed class AssetEntry
    {
        public string Hash { get; set; } = "";

        public ushort AssetBundleId { get; set; }

        public string AssetName { get; set; } = "";
    }

    /// <summary>Says for the pictures of one kind which bundle has which number.</summary>
    [Fill]
    public sealed class CustomMappingData
    {
        public string Name { get; set; } = "";

        public List<CustomMappingEntry> Entries { get; set; } = [];
    }

    [Fill]
    public sealed class CustomMappingEntry
    {
        public int Id { get; set; }

        public ushort AssetBundleId { get; set; }
    }

    public sealed class CustomMapping
    {
        private readonly Dictionary<int, ushort> entries = [];

        public CustomMapping(CustomMappingData data)
        {
            Name = data.Name;
            foreach (var entry in data.Entries)
            {
                if (!entries.TryAdd(entry.Id, entry.AssetBundleId))
                    Log.Error($"CustomMapping entry id {entry.Id}, name {Name}");
            }
        }

        public string Name { get; }

        public ushort Get(int id) => entries.GetValueOrDefault(id);
    }
}
