using Newtonsoft.Json;

public sealed class ChatTimestamp
{
    [JsonProperty("_latest_guild_chat_timestamp")]
    public long LatestGuildChatTimestamp;
}
