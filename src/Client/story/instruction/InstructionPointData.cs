using Newtonsoft.Json;

namespace Game.Instruction;

/// <summary>The moment that starts or ends a step of a lesson.</summary>
public sealed class InstructionPointData
{
    [JsonProperty("instruction_point_type")]
    public InstructionPointType InstructionPointType { get; set; }

    /// <summary>How many steps that start at this kind of moment must have ended first; 0 for any number.</summary>
    [JsonProperty("order")]
    public int Order { get; set; }

    [JsonProperty("values")]
    public float[] Values { get; set; } = [];
}
