/*
 * Holds one lesson step read from JSON, which InstructionManager finds by State, InstructionType
 * and Values.
 */
using Newtonsoft.Json;

namespace Game.Instruction;

/// <summary>A step of a lesson: what it does, and from when until when.</summary>
public sealed class InstructionData
{
    [JsonProperty("instruction_id")]
    public int InstructionId { get; set; }

    [JsonProperty("instruction_type")]
    public InstructionType InstructionType { get; set; }

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    /// <summary>
    /// Searches compare from the front: looking for 3 finds a step with 3, 7, but looking for 3, 7
    /// misses one with only 3.
    /// </summary>
    [JsonProperty("values")]
    public float[] Values { get; set; } = [];

    [JsonProperty("start")]
    public InstructionPointData Start { get; set; } = new();

    [JsonProperty("end")]
    public InstructionPointData End { get; set; } = new();

    [JsonProperty("state")]
    public InstructionState State { get; set; }
}
