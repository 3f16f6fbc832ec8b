/*
 * Carries the acceptance rule alone, without the guild's other fields.
 */
using Newtonsoft.Json;

public sealed class GuildUpdateApproval
{
    [JsonProperty("accept_condition")]
    public GuildApproval Approval;
}
