/*
 * Wraps an array of members, which is null when "users" is missing.
 */
using Newtonsoft.Json;

public sealed class GuildMemberSearchResponse
{
    [JsonProperty("users")]
    public GuildMember[]? Users;
}
