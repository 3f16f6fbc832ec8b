using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A page of a player's message board.</summary>
public sealed class ProfileMessageIndexReceiveData
{
    [JsonProperty("total_message_num")]
    public int TotalMessageNum;

    [JsonProperty("messages")]
    public MessageEntry[]? Messages;

    public sealed class MessageEntry
    {
        [JsonProperty("message_id")]
        public int MessageId;

        /// <summary>The author's, as are plate, name and level.</summary>
        [JsonProperty("open_id")]
        public string? OpenId;

        [JsonProperty("plate_id")]
        public int PlateId;

        [JsonProperty("name")]
        public string? Name;

        [JsonProperty("level")]
        public int Level;

        [JsonProperty("message")]
        public string? Message;

        [JsonProperty("posted_at")]
        public DateTime PostedAt;

        /// <summary>The reader is the board's owner, and has not had it in sight before.</summary>
        [JsonProperty("is_new")]
        public bool IsNew;
    }
}
