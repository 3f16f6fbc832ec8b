/*
 * Carries the id of the message to delete.
 */
using Newtonsoft.Json;

public sealed class ProfileMessageDeleteSendData
{
    [JsonProperty("message_id")]
    public int MessageId;
}
