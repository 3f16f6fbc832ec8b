/*
 * Carries one lesson step and lets events move it through its states. Hook subscribes both points
 * with the manager: the start point leads through OnStartPoint to StartAction, the end point
 * through OnEndPoint to EndAction and a count that other steps can wait for. Listeners attach to
 * the manager's current subject, so Hook must follow the moment when Setup replaces it.
 */
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json;
using Requests;

namespace Game.Instruction;

/// <summary>A step of a lesson: what it does, and from when until when.</summary>
public sealed partial class InstructionData : ISentRecord
{
    [Fill]
    [JsonProperty("instruction_id")]
    public int InstructionId { get; set; }

    [Fill]
    [JsonProperty("instruction_type")]
    public InstructionType InstructionType { get; set; }

    [Fill]
    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [Fill]
    [JsonProperty("values")]
    public float[] Values { get; set; } = [];

    [Fill]
    [JsonProperty("start")]
    public InstructionPointData Start { get; set; } = new();

    [Fill]
    [JsonProperty("end")]
    public InstructionPointData End { get; set; } = new();

    [JsonProperty("state")]
    public InstructionState State { get; set; }

    /// <summary>
    /// Depends on the numeric order of the enum, with the scene types lying side by side.
    /// </summary>
    internal bool IsScene => InstructionType is >= InstructionType.SceneBattle and <= InstructionType.SceneDefaultDeckSelect;

    private static InstructionManager Manager => InstructionManager.Instance!;

    /// <summary>
    /// With Values [3], GetValue(0) gives 3, GetValue(1, 0) falls back to 0, and GetValue(1) logs
    /// and throws.
    /// </summary>
    public float GetValue(int index, float? standard = null) => index < Values.Length ? Values[index] : standard ?? throw MissingValue(nameof(InstructionData), index);

    public int GetValueInt(int index, float? standard = null) => (int)GetValue(index, standard);

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("instruction_id", InstructionId);
        writer.WriteEnumInt("instruction_type", InstructionType);
        writer.WriteEnumInt("state", State);
    }

    internal static Exception MissingValue(string owner, int index)
    {
        var message = $"[{owner}] out of range values index = {index}";
        Log.Error(message);
        return new InvalidDataException(message);
    }

    /// <summary>Whether its values begin with these.</summary>
    internal bool Matches(float[] values) => values.Index().All(value => GetValue(value.Index) == value.Item);

    internal void Hook()
    {
        // Start goes first because a NonePoint fires within this call; an End of that kind, hooked
        // earlier, would find the state still None and be lost.
        Start.Hook(Manager, OnStartPoint);
        End.Hook(Manager, OnEndPoint);
    }

    private void OnStartPoint()
    {
        // An earlier step may have ended the lesson on this very event.
        if (State != InstructionState.None || !Manager.IsRun || Manager.IsLockInstructionId(InstructionId))
            return;
        // The count must equal Order exactly: Order 2 starts the step only while two steps with
        // this start type have been counted, not one or three.
        if (Start.Order == 0 || Start.Order == Manager.Counter.GetCount(Start.InstructionPointType))
            StartAction();
    }

    private void OnEndPoint()
    {
        if (State != InstructionState.Started || Manager.IsLockInstructionId(InstructionId))
            return;
        EndAction();
        // Counted under the start type, because OnStartPoint compares Order with that count.
        Manager.Counter.CountUp(Start.InstructionPointType);
    }

    /// <summary>What the server keeps of a step.</summary>
    public sealed class ApiSerialize(InstructionData step)
    {
        /// <summary>
        /// Copied at construction, so later changes to the step do not show here.
        /// </summary>
        [JsonProperty("instruction_id")]
        public int InstructionId { get; } = step.InstructionId;

        [JsonProperty("instruction_type")]
        public int InstructionType { get; } = (int)step.InstructionType;

        [JsonProperty("state")]
        public int State { get; } = (int)step.State;
    }
}
