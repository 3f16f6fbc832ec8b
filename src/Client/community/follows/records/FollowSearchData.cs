/*
 * Holds the body of a player search: the text sought and the slice of matches wanted.
 */
using Newtonsoft.Json;

public sealed class FollowSearchData(string value, int offset, int limit)
{
    [JsonProperty("offset")]
    public int Offset = offset;

    [JsonProperty("limit")]
    public int Limit = limit;

    [JsonProperty("value")]
    public string Value = value;
}
