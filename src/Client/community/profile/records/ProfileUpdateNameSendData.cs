/*
 * Carries the new player name.
 */
using Newtonsoft.Json;

public sealed class ProfileUpdateNameSendData
{
    [JsonProperty("name")]
    public string? Name;
}
