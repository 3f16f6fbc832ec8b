/*
 * Carries a new guild's name, description and acceptance rule under their JSON names.
 */
using Newtonsoft.Json;

public sealed class GuildCreateData
{
    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("description")]
    public string? Description;

    [JsonProperty("accept_condition")]
    public GuildApproval Approval;
}
