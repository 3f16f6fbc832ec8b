using System.Numerics;
using System.Text;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>Packs assets into a bundle. The same assets give the same bytes, in whichever order they were added.</summary>
public sealed class BundleWriter
{
    private readonly SortedDictionary<(string Name, string Kind), (byte[] Data, string[] References)> assets = new(
        Comparer<(string Name, string Kind)>.Create(static (a, b) =>
            string.CompareOrdinal(a.Name, b.Name) is not 0 and var byName ? byName : string.CompareOrdinal(a.Kind, b.Kind)));

    /// <summary>Whether each asset is packed with LZ4: the bundle is smaller, and reading takes a little longer.</summary>
    public bool IsPacked { get; init; }

    /// <summary>What has been added, with the names of other assets that each needs.</summary>
    public IEnumerable<(string Name, string Kind, IReadOnlyList<string> References)> Assets =>
        assets.Select(asset => (asset.Key.Name, asset.Key.Kind, (IReadOnlyList<string>)asset.Value.References));

    /// <param name="name">The exact name; only assets of different kinds may share one.</param>
    /// <param name="kind">The kind, as its <see cref="IAssetLoader"/> names it.</param>
    /// <param name="data">What that loader reads.</param>
    /// <param name="references">The assets that this one refers to. Those of the same bundle are decoded before it and count as its parts.</param>
    public void Add(string name, string kind, byte[] data, params IEnumerable<string> references)
    {
        if (!assets.TryAdd((name, kind), (IsPacked ? LZ4Pickler.Pickle(data) : data, [.. references])))
            throw new ArgumentException($"The bundle has a {kind} \"{name}\" already.", nameof(name));
    }

    public void AddText(string name, string text) => AddBytes(name, Encoding.UTF8.GetBytes(text));

    /// <summary>Adds any bytes, to be loaded as a <see cref="TextAsset"/>.</summary>
    public void AddBytes(string name, byte[] bytes) => Add(name, AssetKinds.Text, bytes);

    /// <summary>Adds a picture file, to be loaded as a <see cref="Texture"/> or, whole, as a <see cref="Sprite"/>.</summary>
    public void AddPicture(string name, byte[] file)
    {
        Add(name, AssetKinds.Texture, file);
        AddSprite(name, name, default);
    }

    /// <param name="name">The sprite's name.</param>
    /// <param name="texture">The name of its texture.</param>
    /// <param name="area">Its place there, in pixels from the top left corner; an empty one means the whole texture.</param>
    /// <param name="border">See <see cref="Sprite.Border"/>.</param>
    /// <param name="density">See <see cref="Sprite.Density"/>.</param>
    public void AddSprite(string name, string texture, Rect area, Vector4 border = default, float density = 1) =>
        Add(name, AssetKinds.Sprite, SpriteLoader.Encode(texture, area, border, density), texture);

    /// <summary>Adds an atlas of sprites that the bundle holds too.</summary>
    public void AddAtlas(string name, params IEnumerable<string> sprites) => Add(name, AssetKinds.Atlas, [], sprites);

    /// <param name="name">The font's name.</param>
    /// <param name="families">See <see cref="FontAsset.Families"/>.</param>
    public void AddFont(string name, params IEnumerable<string> families) =>
        Add(name, AssetKinds.Font, Encoding.UTF8.GetBytes(string.Join('\n', families)));

    public void Add(CompiledTemplate template) =>
        Add(template.Name, TemplateAssetLoader.KindOf(template.Kind), template.Data, template.References);

    /// <summary>Adds all that a bundle's file holds.</summary>
    /// <exception cref="InvalidDataException">It is no whole bundle.</exception>
    public void AddAll(string path)
    {
        using var file = new BundleFile(path);
        foreach (var entry in file.Entries)
            Add(entry.Name, entry.Kind, file.Read(entry), entry.References);
    }

    public BundleInfo Write(string path)
    {
        var file = ToArray();
        Files.Write(path, file);
        return BundleInfo.Of(file);
    }

    public byte[] ToArray()
    {
        var table = WriteTable();
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(IsPacked ? BundleFile.PackedMark : BundleFile.Mark);
        writer.Write(table.Length);
        writer.Write(table);
        foreach (var (data, _) in assets.Values)
            writer.Write(data);
        return file.ToArray();
    }

    private byte[] WriteTable()
    {
        using var table = new MemoryStream();
        using var writer = new BinaryWriter(table);
        writer.Write(assets.Count);
        var offset = 0L;
        foreach (var ((name, kind), (data, references)) in assets)
        {
            new BundleEntry(name, kind, references, offset, data.Length).Write(writer);
            offset += data.Length;
        }

        return table.ToArray();
    }
}
