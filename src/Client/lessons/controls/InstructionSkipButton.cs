using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Instruction;

/// <summary>Leaves a lesson, also while that holds all other buttons back.</summary>
public sealed class InstructionSkipButton : ButtonBase
{
    [Fill] private OpacityGroup group;

    /// <summary>Puts a copy of this template in front of the game, though behind its error dialogs.</summary>
    public InstructionSkipButton ShowCopy(OnClickCallback onClick)
    {
        var copy = (InstructionSkipButton)CopyObject(UIManager.FrontCanvas!.SceneObject);
        copy.SceneObject.SiblingIndex = 0;
        copy.Show(true);
        copy.Enable(UIMode.Secandary);
        copy.SetClickCallback(onClick);
        return copy;
    }

    public override void Enable(UIMode targetMode)
    {
        base.Enable(UIMode.Primary);
        base.Enable(UIMode.Secandary);
    }

    /// <summary>It may be there before the step that disables all buttons.</summary>
    public override void Disable(UIMode targetMode)
    {
    }

    /// <summary>It would lie over a corner of the dialog, which has its own way out.</summary>
    protected override void onUpdate()
    {
        var isCovered = ScreenManager.Main?.DialogScreenManager?.ActiveScreen is not null;
        (group.Opacity, group.TakesTouches) = (isCovered ? 0 : 1, !isCovered);
    }

    protected override void onAwake()
    {
        base.onAwake();
        SafeAreaLayout.SetTopPosY(Transform, 0);
    }
}
