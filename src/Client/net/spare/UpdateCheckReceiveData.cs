/*
 * Maps the JSON answer of an update check: an address, a numeric version, a textual game version
 * and a manifest name.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class UpdateCheckReceiveData
{
    [JsonProperty("update_url")]
    public string UpdateUrl { get; set; } = "";

    [JsonProperty("version")]
    public int Version { get; set; }

    [JsonProperty("game_version")]
    public string GameVersion { get; set; } = "";

    [JsonProperty("manifest_name")]
    public string ManifestName { get; set; } = "";
}
