/*
 * Carries the answer to a follow request, which Profile acts on only when Success is true.
 */
using Newtonsoft.Json;

public sealed class FollowRequestReciveData
{
    [JsonProperty("success")]
    public bool Success;
}
