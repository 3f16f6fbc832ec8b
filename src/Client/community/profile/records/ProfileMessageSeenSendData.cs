/*
 * Carries the ids of seen messages, none by default.
 */
using Newtonsoft.Json;

public sealed class ProfileMessageSeenSendData
{
    [JsonProperty("message_ids")]
    public int[] MessageIds = [];
}
