using Newtonsoft.Json;

namespace Game.Instruction;

/// <summary>The steps of a lesson.</summary>
public sealed class Instruction
{
    private bool isResume;

    /// <summary>As the server has sent them.</summary>
    [JsonProperty("instructions")]
    public InstructionData[]? Instructions { get; set; }

    /// <summary>Those that are loaded, and after them those that a scene has brought.</summary>
    [JsonIgnore]
    public List<InstructionData> InstructionList { get; } = [];

    /// <summary>Takes the steps as far as they have got, and goes back to the scene that they had reached.</summary>
    internal void Load(InstructionData[] steps, bool isResume, InstructionManager.InstructionCounter counter)
    {
        this.isResume = isResume;
        InstructionList.Clear();
        InstructionList.AddRange(steps);
        foreach (var step in steps.Where(step => step.State == InstructionState.Ended))
            counter.CountUp(step.Start.InstructionPointType);
        Array.FindLast(steps, step => step.IsScene && step.State != InstructionState.None)?.RestoreScene();
    }

    internal void Setup(InstructionManager manager)
    {
        // Any step may end the lesson, which empties the list.
        InstructionData[] steps = [.. InstructionList];
        foreach (var step in steps.Where(step => isResume && step.State != InstructionState.None))
        {
            if (step is { State: InstructionState.Started, InstructionType: not InstructionType.InstructionSave })
                step.StartAction();
            else
                manager.UpdateSkip(step.InstructionId);
        }
        foreach (var step in steps)
            step.Hook();
    }

    internal void Shutdown()
    {
        foreach (var step in InstructionList.ToArray().Where(step => step.State == InstructionState.Started))
            step.EndAction();
        InstructionList.Clear();
        Instructions = null;
    }
}
