/*
 * Serialises to an object whose "manifest" is an array of name, version and crc entries. Until
 * set, that array is empty rather than null.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The master tables that the device holds.</summary>
public sealed class MasterManifestSendData
{
    [JsonProperty("manifest")]
    public DatabaseEntry[] Manifest { get; set; } = [];

    public sealed class DatabaseEntry
    {
        [JsonProperty("name")]
        public string Name { get; set; } = "";

        [JsonProperty("version")]
        public int Version { get; set; }

        [JsonProperty("crc")]
        public int Crc { get; set; }
    }
}
