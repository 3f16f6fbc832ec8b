using Newtonsoft.Json;

/// <summary>What the server tells of a player wherever players are listed.</summary>
public class ReceiveUserBase
{
    [JsonProperty("open_id")]
    public string? OpenId;

    [JsonProperty("plate_id")]
    public int PlateId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("level")]
    public int Level;

    [JsonProperty("grade")]
    public int Grade;

    [JsonProperty("grade_level")]
    public int GradeLevel;

    [JsonProperty("leader_type")]
    public GuildRole GuildRole;
}
