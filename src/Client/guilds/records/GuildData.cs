/*
 * Holds the guild fields that GuildResponseBase extends with leader and members; a key missing
 * from the JSON leaves its default, such as Standard for the rank.
 */
using Newtonsoft.Json;

public class GuildData
{
    [JsonProperty("guild_id")]
    public string? GuildId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("description")]
    public string? Description;

    [JsonProperty("member_num")]
    public int NumMembers;

    [JsonProperty("accept_condition")]
    public GuildApproval Approval;

    [JsonProperty("guild_rank")]
    public GuildRank GuildRank;
}
