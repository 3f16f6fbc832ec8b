using Brannock.AssetBundles.Utility;
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json;

namespace Brannock.AssetBundles;

/// <summary>Which bundles a source has, in which version, and what each one needs.</summary>
public sealed class CustomBundleManifestV2 : IJsonSerialize
{
    /// <summary>The version of this form of manifest.</summary>
    public const int VERSION = 2;

    private readonly Dictionary<string, ManifestEntryV2> nameToEntry = [];
    private readonly Dictionary<uint, ManifestEntryV2> idToEntry = [];
    private ManifestEntryV2[]? entries;
    private int version;

    public CustomBundleManifestV2()
    {
    }

    /// <exception cref="FormatException">A name or an id stands there twice, or a name is none that a bundle can have.</exception>
    public CustomBundleManifestV2(IEnumerable<ManifestEntryV2> entries)
    {
        this.entries = [.. entries];
        Index();
    }

    /// <summary>One manifest without bundles, for all who need such a one.</summary>
    public static CustomBundleManifestV2 Empty { get; } = new();

    /// <summary>The version that was read; 0 for a manifest that was made here.</summary>
    public int ManifestVersion => version;

    public bool IsLatestManifestVersion => version == VERSION;

    private ManifestEntryV2[] Entries => entries ?? [];

    /// <summary>Reads a manifest; null when the text holds no object.</summary>
    /// <exception cref="JsonException">The text is no JSON, or is cut off.</exception>
    /// <exception cref="FormatException">The text is no sound manifest.</exception>
    public static CustomBundleManifestV2? Parse(string jsonData)
    {
        using var tokens = JsonTokens.Read(jsonData);
        var manifest = JsonDataReader.Deserialize<CustomBundleManifestV2>(tokens);
        // A reader takes the end of the text for the end of the record, and a manifest with half of its bundles would pass for a whole one.
        if (manifest is not null && (tokens.TokenType != JsonToken.EndObject || tokens.Depth != 0))
            throw new JsonReaderException("The manifest is cut off.");
        return manifest;
    }

    public static CustomBundleManifestV2 FromEngineManifest(AssetBundleManifest manifest)
    {
        var names = manifest.GetAllAssetBundles();
        var ids = BundleIdMapping.Create(names);
        return new CustomBundleManifestV2(names.Select(name => new ManifestEntryV2
        {
            Id = ids.GetBundleId(name),
            Name = name,
            Hash = manifest.GetAssetBundleHash(name),
            Dependencies = ids.GetDependencyIds(manifest, name),
        }));
    }

    public IReadOnlyList<IManifestEntry> GetEntries() => Entries;

    public IManifestEntry? GetEntry(string bundleName) => nameToEntry.GetValueOrDefault(bundleName);

    public string[] GetAllBundleNames() => Array.ConvertAll(Entries, entry => entry.Name);

    public bool ContainsBundle(string bundleName) => nameToEntry.ContainsKey(bundleName);

    /// <summary>What a bundle needs directly. An empty name stands for a bundle that the manifest lacks.</summary>
    public string[] GetDependencies(string bundleName) => nameToEntry.TryGetValue(bundleName, out var entry)
        ? Array.ConvertAll(entry.Dependencies, id => idToEntry.GetValueOrDefault(id)?.Name ?? "")
        : [];

    public Hash128 GetBundleHash(string bundleName) => GetEntry(bundleName)?.Hash ?? default;

    public uint GetBundleCrc(string bundleName) => GetEntry(bundleName)?.CheckSum ?? 0;

    public long GetBundleSize(string bundleName) => GetEntry(bundleName)?.Size ?? 0;

    public long GetTotalBundleSize(IEnumerable<string> bundleNames) => bundleNames.Sum(GetBundleSize);

    /// <summary>The bundles that a newer manifest has no longer.</summary>
    public string[] GetRemovedBundles(CustomBundleManifestV2 newManifest) =>
        [.. Entries.Select(entry => entry.Name).Where(name => !newManifest.ContainsBundle(name))];

    public BundleVersionInfo GetBundleVersionInfo(string bundleName) =>
        GetEntry(bundleName) is { } entry ? new BundleVersionInfo(entry.Hash, entry.CheckSum) : BundleVersionInfo.Empty;

    /// <summary>Empties the manifest.</summary>
    public void Unload()
    {
        nameToEntry.Clear();
        idToEntry.Clear();
        entries = null;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("version", version);
        writer.Write("bundles", Entries);
    }

    public bool Deserialize(IJsonReader reader)
    {
        if (reader.Read("version", out version))
            return true;
        if (!reader.ReadObjectArray("bundles", out entries))
            return false;
        Index();
        return true;
    }

    /// <summary>A name becomes part of addresses. The only slash in it parts a language from the bundle's own name.</summary>
    private static bool IsBundleName(string name)
    {
        var parts = name.Split('/');
        return parts.Length <= 2 && !name.Contains('\\') && Array.TrueForAll(parts, part => part is not ("" or "." or ".."));
    }

    private void Index()
    {
        nameToEntry.Clear();
        idToEntry.Clear();
        nameToEntry.EnsureCapacity(Entries.Length);
        idToEntry.EnsureCapacity(Entries.Length);
        foreach (var entry in Entries)
        {
            if (!IsBundleName(entry.Name) || !nameToEntry.TryAdd(entry.Name, entry) || !idToEntry.TryAdd(entry.Id, entry))
                throw new FormatException($"The manifest cannot have a bundle \"{entry.Name}\" with the id {entry.Id}.");
        }
    }

    /// <summary>Numbers for bundles that had none.</summary>
    public sealed class BundleIdMapping
    {
        private readonly Dictionary<string, uint> mapping;

        private BundleIdMapping(Dictionary<string, uint> mapping)
        {
            this.mapping = mapping;
        }

        public static BundleIdMapping Create(IReadOnlyList<string> bundleNames) => new(ManifestUtil.GenerateBundleIdMapping(bundleNames));

        public uint GetBundleId(string bundleName) => mapping[bundleName];

        public uint[] GetDependencyIds(AssetBundleManifest manifest, string bundleName) => ManifestUtil.GetDependencyIds(bundleName, manifest, mapping);
    }
}
