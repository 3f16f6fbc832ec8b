using Newtonsoft.Json;

/// <summary>How many copies of a shield the player owns.</summary>
public sealed class UserShieldData
{
    [JsonProperty("master_shield_id")]
    public int MasterId;

    [JsonProperty("num")]
    public int Num;
}
