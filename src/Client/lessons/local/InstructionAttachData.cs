using Engine;

namespace Game.Instruction;

/// <summary>On an object tagged "TutorialAttachData": steps that its scene adds to the first lesson that begins there.</summary>
public sealed class InstructionAttachData : Component
{
    private bool isAttached;

    [Fill]
    public List<InstructionData> InstructionDataPrototype { get; set; } = [];

    internal void AttachTo(InstructionManager manager)
    {
        if (!isAttached)
            InstructionDataPrototype.ForEach(manager.AddTutorial);
        isAttached = true;
    }
}
