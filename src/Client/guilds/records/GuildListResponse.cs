/*
 * Wraps an array of guilds, which is null when the key is missing.
 */
using Newtonsoft.Json;

public sealed class GuildListResponse
{
    [JsonProperty("guilds")]
    public GuildResponseBase[]? Guilds;
}
