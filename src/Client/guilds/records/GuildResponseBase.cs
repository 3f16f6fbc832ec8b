using Newtonsoft.Json;

/// <summary>A guild with its people.</summary>
public sealed class GuildResponseBase : GuildData
{
    [JsonProperty("leader")]
    public GuildMaster? Master;

    [JsonProperty("members")]
    public List<GuildMember>? Members;
}
