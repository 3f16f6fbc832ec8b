/*
 * Holds the JSON form of a source's bundle sizes, a list of names with sizes, which
 * FileSizeManifest turns into a dictionary for lookups by name.
 */
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json;

namespace Brannock.AssetBundles;

public sealed class FileSizeManifestData : IJsonSerialize
{
    [JsonProperty("FileSizes")]
    private FileSizeInfo[]? fileSizes;

    [JsonIgnore]
    public FileSizeInfo[] FileSizes => fileSizes ?? [];

    [JsonIgnore]
    public Hash128 Hash { get; set; }

    public void Serialize(IJsonWriter writer) => writer.Write("FileSizes", FileSizes);

    public bool Deserialize(IJsonReader reader) => reader.ReadObjectArray("FileSizes", out fileSizes);

    public sealed class FileSizeInfo : IJsonSerialize
    {
        [JsonProperty("BundleName")]
        private string? bundleName;

        [JsonProperty("FileSize")]
        private long fileSize;

        /// <summary>
        /// A missing name reads as empty, so two nameless records collide as duplicate keys when
        /// FileSizeManifest builds its dictionary, which then throws.
        /// </summary>
        [JsonIgnore]
        public string BundleName => bundleName ?? "";

        [JsonIgnore]
        public long FileSize => fileSize;

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("BundleName", BundleName);
            writer.Write("FileSize", fileSize);
        }

        /// <summary>
        /// Tries the keys in turn and stops at the first that matches; false means that neither
        /// did.
        /// </summary>
        public bool Deserialize(IJsonReader reader) => reader.Read("BundleName", out bundleName) || reader.Read("FileSize", out fileSize);
    }
}
