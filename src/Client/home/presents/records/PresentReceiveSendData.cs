/*
 * Carries the ids of the presents to receive, collected once at construction.
 */
using Newtonsoft.Json;

public sealed class PresentReceiveSendData(IEnumerable<PresentItem> presents)
{
    [JsonProperty("present_ids")]
    public int[] PresentIds = [.. presents.Select(present => present.PresentId)];
}
