using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Lets a developer's button skip the battle of the first lessons.</summary>
public sealed class BattleTutorialDev : Component
{
    [Fill] private Button NextButton;

    protected override void OnStarted() => NextButton.Clicked.Add(() =>
    {
        if (InstructionManager.Instance is not { IsInitialTutorial: true } lessons)
            return;
        lessons.BattleSkip.SkipListener(BattleManager.Givup);
        lessons.BattleSkip.Skip();
    });
}
