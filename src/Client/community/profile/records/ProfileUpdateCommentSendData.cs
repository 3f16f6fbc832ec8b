/*
 * Carries the new profile comment.
 */
using Newtonsoft.Json;

public sealed class ProfileUpdateCommentSendData
{
    [JsonProperty("comment")]
    public string? Comment;
}
