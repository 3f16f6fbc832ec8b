using Newtonsoft.Json;

/// <summary>A shield in its slot of a starter deck.</summary>
public sealed class DefaultShieldData
{
    [JsonProperty("index")]
    public int Index;

    [JsonProperty("master_shield_id")]
    public int MasterShieldId;
}
