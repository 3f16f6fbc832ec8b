using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The page of reviews that the server answers with.</summary>
public class ReviewDeleteSendData(int offset, int limit, string order, int star)
{
    public const int PageSize = 10;
    public const string Latest = "latest";
    public const string Oldest = "oldest";
    public const string MostLiked = "like";

    [JsonProperty("offset")]
    public int Offset = offset;

    [JsonProperty("limit")]
    public int Limit = limit;

    [JsonProperty("order")]
    public string Order = order;

    /// <summary>Only reviews with so many stars; 0 for all.</summary>
    [JsonProperty("star")]
    public int Star = star;
}
