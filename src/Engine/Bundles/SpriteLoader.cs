/*
 * Packs a sprite's description into bytes and builds the sprite from them on loading. Encode and
 * Load share one layout without field names or a version, so both must change together, and
 * bundles written earlier then no longer read correctly.
 */
using System.Numerics;

namespace Engine;

/// <summary>A sprite is stored as the name of its texture, its area, its border and its density.</summary>
internal sealed class SpriteLoader : IAssetLoader
{
    public string Kind => AssetKinds.Sprite;

    public Type AssetType => typeof(Sprite);

    public static byte[] Encode(string texture, Rect area, Vector4 border, float density)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(texture);
        foreach (var number in (ReadOnlySpan<float>)[area.X, area.Y, area.Width, area.Height, border.X, border.Y, border.Z, border.W, density])
            writer.Write(number);
        return bytes.ToArray();
    }

    public object Load(AssetData data)
    {
        using var reader = new BinaryReader(new MemoryStream(data.Bytes));
        // AddSprite also lists this name as a reference, so a texture in the same bundle is
        // decoded first.
        var texture = data.Get<Texture>(reader.ReadString());
        var area = new Rect(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        var border = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        var density = reader.ReadSingle();
        // Only the width is tested: AddPicture's default area becomes (0, 0, 64, 32) for a 64 by
        // 32 texture.
        if (area.Width == 0)
            area = new Rect(0, 0, texture.Width, texture.Height);
        return new Sprite(data.Name, texture, area) { Border = border, Density = density };
    }
}
