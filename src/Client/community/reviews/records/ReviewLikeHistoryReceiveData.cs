/*
 * Holds the list of likes, each entry pairing a user with the reviewed item and the time.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Who has liked the player's reviews.</summary>
public sealed class ReviewLikeHistoryReceiveData
{
    [JsonProperty("histories")]
    public HistoryEntry[]? Histories;

    public sealed class HistoryEntry : ReceiveUserBase
    {
        /// <summary>
        /// Read it together with Type, which tells whether a card or a shield is meant.
        /// </summary>
        [JsonProperty("master_card_base_id")]
        public int MasterCardBaseId;

        /// <summary>A <see cref="ReviewedKind"/>.</summary>
        [JsonProperty("type")]
        public int Type;

        [JsonProperty("created_at")]
        public DateTime CreatedAt;
    }
}
