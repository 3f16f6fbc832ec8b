using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The lesson that the player has begun and not finished.</summary>
public sealed class InstructionCurrentReceiveData
{
    [JsonProperty("status")]
    public int Status { get; set; }

    [JsonProperty("tutorial_id")]
    public int? TutorialId { get; set; }
}
