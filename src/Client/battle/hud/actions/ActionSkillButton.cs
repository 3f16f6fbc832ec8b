using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Puts the menu of actions away and brings it back. It is seen only while it can be pressed.</summary>
public sealed class ActionSkillButton : ButtonBase
{
    [Fill] private Picture iconImage;
    [Fill] private Sprite inSprite, outSprite;

    /// <summary>Shows what the next press does: bring the menu in, or take it out.</summary>
    public void SetInOutSprite(bool isIn) => iconImage.Sprite = isIn ? inSprite : outSprite;

    public override void Enable(UIMode targetMode)
    {
        base.Enable(targetMode);
        SetInOutSprite(false);
        Show(true);
    }

    public override void Disable()
    {
        base.Disable();
        Hide(true);
    }
}
