using Engine;

namespace Game.Instruction;

/// <summary>A stretch of the first lessons that the player can skip: from one step to another it shows a button, which starts and ends steps out of turn.</summary>
public sealed class InstructionSkipData : Component
{
    [Fill] public int SyncEnableInstructionId, SyncDisableInstructionId;
    [Fill] public int[] ForceStartIds = [], ForceEndIds = [];
    [Fill] public InstructionSkipButton SkipButtonTemplate;

    private Action? skipCallback;

    public InstructionSkipButton? SkipButton { get; private set; }

    /// <summary>Sets what a press does first.</summary>
    public void SkipListener(Action? callback) => skipCallback = callback;

    public void EnabledSkip() => SkipButton ??= SkipButtonTemplate.ShowCopy(Skip);

    public void DisabledSkip()
    {
        SkipButton?.SceneObject.Destroy();
        SkipButton = null;
    }

    public void Skip()
    {
        skipCallback?.Invoke();
        var steps = InstructionManager.Instance!.Instruction.InstructionList;
        foreach (var step in steps.FindAll(step => ForceStartIds.Contains(step.InstructionId)))
            step.StartAction();
        foreach (var step in steps.FindAll(step => ForceEndIds.Contains(step.InstructionId)))
            step.EndAction();
        DisabledSkip();
    }
}
