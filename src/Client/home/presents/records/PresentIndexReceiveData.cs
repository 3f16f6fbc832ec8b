using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The presents that wait for the player.</summary>
public sealed class PresentIndexReceiveData
{
    [JsonProperty("presents")]
    public PresentEntry[]? Presents;

    public sealed class PresentEntry : ItemData
    {
        [JsonProperty("user_present_id")]
        public int PresentId;

        [JsonProperty("message")]
        public string? Message;

        /// <summary>With its offset; none for a present that waits for ever.</summary>
        [JsonProperty("expired_at")]
        public string? ExpireAt;

        [JsonProperty("created_at")]
        public string? CreateAt;
    }
}
