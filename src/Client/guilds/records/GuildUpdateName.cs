/*
 * Carries the name alone, without the guild's other fields.
 */
using Newtonsoft.Json;

public sealed class GuildUpdateName
{
    [JsonProperty("name")]
    public string? Name;
}
