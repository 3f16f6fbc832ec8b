using Brannock.UI;
using Engine;

namespace Game.Instruction;

/// <summary>Lets the steps of a type decide whether the button at or above this object can be pressed during a lesson.</summary>
public sealed class InstructionUIButtonAttach : Component
{
    [Fill] private InstructionType instructionType;
    [Fill] private ButtonBase? button;

    protected override void OnStarted()
    {
        if ((button ?? GetComponentAbove<ButtonBase>()) is not { } target)
        {
            Log.Error($"[InstructionUIButtonAttach]: {Name} has no button.");
            return;
        }

        InstructionManager.AddButton(instructionType, target);
        if (InstructionManager.IsTutorialUICondition(instructionType))
            target.Enable(UIMode.Secandary);
        else
            target.Disable(UIMode.Secandary);
    }
}
