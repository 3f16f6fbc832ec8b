/*
 * Carries the description alone, without the guild's other fields.
 */
using Newtonsoft.Json;

public sealed class GuildUpdateDescription
{
    [JsonProperty("description")]
    public string? Description;
}
