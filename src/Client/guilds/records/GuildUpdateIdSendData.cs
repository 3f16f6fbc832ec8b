using Newtonsoft.Json;

/// <summary>Names the part of the player's data that is wanted.</summary>
public sealed class GuildUpdateIdSendData
{
    [JsonProperty("only")]
    public Dictionary<string, string>? Params;
}
