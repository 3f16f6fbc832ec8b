/*
 * Carries a guild's id alone, null when the JSON lacks it.
 */
using Newtonsoft.Json;

public sealed class GuildSuccessBase
{
    [JsonProperty("guild_id")]
    public string? GuildId;
}
