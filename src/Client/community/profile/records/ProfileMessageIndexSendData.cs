/*
 * Asks for one page of messages by offset and limit.
 */
using Newtonsoft.Json;

public sealed class ProfileMessageIndexSendData
{
    [JsonProperty("offset")]
    public int Offset;

    [JsonProperty("limit")]
    public int Limit;
}
