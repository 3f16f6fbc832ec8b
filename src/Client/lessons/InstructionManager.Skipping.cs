using Engine;
using Game.Battle;

namespace Game.Instruction;

// The buttons that leave a lesson early.
public sealed partial class InstructionManager
{
    private InstructionSkipButton? normalSkipButton;

    /// <summary>Skips the first lessons before their battle.</summary>
    [Fill] public InstructionSkipData StartSkip { get; set; }

    /// <summary>Skips them in their battle.</summary>
    [Fill] public InstructionSkipData BattleSkip { get; set; }

    [Fill] public InstructionSkipButton NormalSkipButtonTemplate { get; set; }

    /// <summary>Shows the button that leaves any lesson but the first ones, until its battle is decided.</summary>
    public void SetupNormalSkipButton()
    {
        if (!IsRun || !IsTutorial || IsInitialTutorial)
            return;
        RemoveNormalSkipButton();
        normalSkipButton = NormalSkipButtonTemplate.ShowCopy(() =>
        {
            RemoveNormalSkipButton();
            BattleManager.Givup();
            Timer.After(0, End, this);
        });
        EventListener<InstructionEvent>(InstructionPointType.BattleCheckPointResult, _ => RemoveNormalSkipButton());
    }

    /// <summary>A step has started; it may bring or take a skip button of the first lessons.</summary>
    public void UpdateSkip(int instructionId)
    {
        if (!IsInitialTutorial)
            return;
        if (instructionId == StartSkip.SyncEnableInstructionId)
            StartSkip.EnabledSkip();
        if (instructionId == BattleSkip.SyncEnableInstructionId)
        {
            BattleSkip.EnabledSkip();
            BattleSkip.SkipListener(BattleManager.Givup);
        }
        if (instructionId == StartSkip.SyncDisableInstructionId)
            StartSkip.DisabledSkip();
        if (instructionId == BattleSkip.SyncDisableInstructionId)
            BattleSkip.DisabledSkip();
    }

    private void RemoveSkipButtons()
    {
        RemoveNormalSkipButton();
        StartSkip.DisabledSkip();
        BattleSkip.DisabledSkip();
    }

    private void RemoveNormalSkipButton()
    {
        normalSkipButton?.SceneObject.Destroy();
        normalSkipButton = null;
    }
}
