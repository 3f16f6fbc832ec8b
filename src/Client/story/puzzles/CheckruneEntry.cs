/*
 * Carries one puzzle's id and cleared mark from JSON to CheckruneData, which copies both.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>One puzzle.</summary>
public sealed class CheckruneEntry : SoloListEntry
{
    [JsonProperty("checkrune_id")]
    public int CheckruneId { get; set; }

    [JsonProperty("clear")]
    public bool IsClear { get; set; }
}
