/*
 * Carries the text of a message to post.
 */
using Newtonsoft.Json;

public sealed class ProfilePostMessageSendData
{
    [JsonProperty("message")]
    public string? Message;
}
