/*
 * Maps the API's answer to a request to enter a room. Enter accepts it only with both Url and
 * Token, and MessagesOf turns the logs into chat messages.
 */
using Newtonsoft.Json;

/// <summary>The way into a chat room, and what was last said there.</summary>
public sealed class EnterChatReceiveData
{
    [JsonProperty("url")]
    public string? Url;

    [JsonProperty("token")]
    public string? Token;

    [JsonProperty("guild_id")]
    public int GuildId;

    /// <summary>
    /// May be null and in any order; MessagesOf sorts by timestamp.
    /// </summary>
    [JsonProperty("logs")]
    public ChatEntry[]? Logs;

    public sealed class ChatEntry
    {
        [JsonProperty("open_id")]
        public string? OpenId;

        [JsonProperty("plate_id")]
        public int PlateId;

        [JsonProperty("level")]
        public int Level;

        [JsonProperty("name")]
        public string? Name;

        [JsonProperty("timestamp")]
        public long Timestamp;

        [JsonProperty("text")]
        public string? Text;
    }
}
