using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Opens a window of cards, and tells how many they are.</summary>
public sealed class CardWindowButton : ButtonBase
{
    [Fill] private Label countText;
    [Fill] private SceneObject? activateEffect, disabledImage;

    public void ChangeCountCard(int cardCount) => countText.Text = $"{cardCount}";

    public void ActiveEffect() => activateEffect?.SetActive(true);

    public void InactiveEffect() => activateEffect?.SetActive(false);

    public override void Enable(UIMode targetMode)
    {
        base.Enable(targetMode);
        disabledImage?.SetActive(false);
    }

    public override void Disable()
    {
        base.Disable();
        disabledImage?.SetActive(true);
    }

    /// <summary>Silent: the window sounds as it slides.</summary>
    protected override void onClick()
    {
    }
}
