using Game.Instruction;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>How far the steps of a lesson have got. Despite its name it goes to the server.</summary>
public sealed class InstructionReceiveData
{
    [JsonProperty("instructions")]
    public InstructionData.ApiSerialize[] Instructions { get; set; } = [];
}
