/*
 * Serializes the prompt's outcome as its number, so ReviewWritten goes out as 2.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class StoreReviewSendData(AppReviewPostStatus status)
{
    [JsonProperty("flag")]
    public int Flag = (int)status;
}
