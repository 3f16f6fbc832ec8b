/*
 * Reads a guild id nested under "guild"; either level can be null.
 */
using Newtonsoft.Json;

public sealed class GuildUpdateId
{
    [JsonProperty("guild")]
    public GuildEntry? Guild;

    public sealed class GuildEntry
    {
        [JsonProperty("guild_id")]
        public string? GuildId;
    }
}
