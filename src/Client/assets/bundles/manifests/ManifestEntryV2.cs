/*
 * Carries one bundle's record in a CustomBundleManifestV2, under short JSON keys that Serialize
 * and Deserialize must share. The manifest indexes its entries by name and by id, and uses the ids
 * to turn Dependencies into names.
 */
using Brannock.Serialization;
using Engine;

namespace Brannock.AssetBundles;

public sealed class ManifestEntryV2 : IManifestEntry, IJsonSerialize
{
    private uint id;
    private string? name;
    private long size;
    private uint checkSum;
    private uint[]? dependencies;

    public uint Id
    {
        get => id;
        init => id = value;
    }

    public string Name
    {
        // A record without a name gives the empty text, which the manifest's name check rejects
        // with a FormatException.
        get => name ?? "";
        init => name = value;
    }

    public long Size
    {
        get => size;
        init => size = value;
    }

    public uint CheckSum
    {
        get => checkSum;
        init => checkSum = value;
    }

    public Hash128 Hash { get; set; }

    /// <summary>The ids of the bundles that this one needs directly.</summary>
    public uint[] Dependencies
    {
        get => dependencies ?? [];
        init => dependencies = value;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("id", id);
        writer.Write("n", Name);
        writer.Write("sz", size);
        writer.Write("crc", checkSum);
        writer.Write("h", Hash.ToString());
        writer.Write("dep", Dependencies);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("id", out id) || reader.Read("n", out name) || reader.Read("sz", out size) || reader.Read("crc", out checkSum)
        || ReadHash(reader) || reader.Read("dep", out dependencies);

    private bool ReadHash(IJsonReader reader)
    {
        // False lets Deserialize go on to try "dep".
        if (!reader.Read("h", out string? text))
            return false;
        // A malformed hash throws instead of becoming the default, so the whole manifest fails to
        // parse; ManifestUtil.LoadManifestV2 then returns null.
        Hash = Hash128.TryParse(text, out var hash) ? hash : throw new FormatException($"\"{text}\" is no hash.");
        return true;
    }
}
