/*
 * Maps the JSON answer of the present history, whose entries PresentBoxDialog wraps in
 * PresentHistoryItem for its history tab.
 */
using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The presents that the player has received.</summary>
public sealed class PresentHistoryReceiveData
{
    /// <summary>
    /// PresentBoxDialog takes null as an empty list.
    /// </summary>
    [JsonProperty("presents")]
    public PresentData[]? Presents;

    public sealed class PresentData : ItemData
    {
        [JsonProperty("user_present_id")]
        public int PresentId;

        /// <summary>
        /// PresentItem turns null into an empty text.
        /// </summary>
        [JsonProperty("message")]
        public string? Message;

        /// <summary>With its offset.</summary>
        [JsonProperty("received_at")]
        public string? ReceiveAt;

        [JsonProperty("created_at")]
        public string? CreateAt;
    }
}
