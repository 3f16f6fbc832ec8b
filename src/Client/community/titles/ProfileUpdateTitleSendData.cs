using Newtonsoft.Json;

/// <summary>The three parts of a title; 0 or less leaves one empty.</summary>
public sealed class ProfileUpdateTitleSendData
{
    [JsonProperty("upper_id")]
    public int UpperId;

    [JsonProperty("center_id")]
    public int CenterId;

    [JsonProperty("lower_id")]
    public int LowerId;
}
