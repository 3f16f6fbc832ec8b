/*
 * Adds a practice's own id and status to the fields mapped by SoloListEntry.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>One practice battle.</summary>
public sealed class PracticeEntry : SoloListEntry
{
    [JsonProperty("practice_id")]
    public int PracticeId { get; set; }

    [JsonProperty("status")]
    public int Status { get; set; }
}
