using Brannock.ScreenManagement;
using Game.Instruction;

namespace Game.Screens;

/// <summary>Tells the lessons that the player is back from their first battle.</summary>
public sealed class OpeningEndScreen : ScreenBase
{
    public override void StartLoading(ScreenData screenData)
    {
        InstructionManager.DispatchEvent(new InstructionEvent(InstructionPointType.SceneChangedHome));
        FinishLoading();
    }
}
