using Newtonsoft.Json;

/// <summary>Tells the server that a notice has been read.</summary>
public sealed class NoticeSentData(NoticeData notice)
{
    [JsonProperty("type")]
    public int Type = (int)notice.Type;

    [JsonProperty("info_id")]
    public int InfoId = notice.NoticeId;
}
