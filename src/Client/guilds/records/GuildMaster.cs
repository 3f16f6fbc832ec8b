/*
 * Describes a guild's leader as the JSON gives it; the time of last access is kept as a string.
 */
using Newtonsoft.Json;

public sealed class GuildMaster
{
    [JsonProperty("open_id")]
    public string? OpenId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("level")]
    public int Level;

    [JsonProperty("plate_id")]
    public int PlateId;

    [JsonProperty("last_accessed_at")]
    public string? LastAccessAt;
}
