using Brannock.UI;
using Engine;

namespace Game.Instruction;

/// <summary>Tells a running lesson when the button at or above this object is pressed.</summary>
public sealed class InstructionUIButtonDispatcher : Component
{
    private const string ClickGroup = "instruction";

    [Fill] private InstructionPointType instructionPointType;
    [Fill] private ButtonBase? button;

    protected override void OnStarted() =>
        (button ?? GetComponentAbove<ButtonBase>())?.SetGroupClickCallback(() => InstructionManager.DispatchEvent(new InstructionUIButtonEvent(instructionPointType)), ClickGroup);
}
