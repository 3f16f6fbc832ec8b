using Brannock.UI;
using Engine;

namespace Game.Instruction;

/// <summary>For a control that a developer binds to it while trying a lesson.</summary>
public sealed class InstructionTest : Component
{
    public void ChangePrimary() => UIManager.Instance?.ChangeButtonMode(UIMode.Primary);

    public void ChangeSecondary() => UIManager.Instance?.ChangeButtonMode(UIMode.Secandary);

    public void TestTutorial() => InstructionManager.Instance?.Setup();
}
