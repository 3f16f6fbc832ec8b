/*
 * Maps the guild chat's newest time from JSON, under the same key that ConnectToGuildChat passes
 * on.
 */
using Game.Const;
using Newtonsoft.Json;

public sealed class ChatTimestamp
{
    [JsonProperty(ChatConst.GUILD_LATEST_TIMESTAMP)]
    public long LatestGuildChatTimestamp;
}
