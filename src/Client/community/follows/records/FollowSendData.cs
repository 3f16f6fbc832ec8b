/*
 * Holds the offset and limit that pick one slice of a list.
 */
using Newtonsoft.Json;

public sealed class FollowSendData(int offset, int limit)
{
    [JsonProperty("offset")]
    public int Offset = offset;

    [JsonProperty("limit")]
    public int Limit = limit;
}
