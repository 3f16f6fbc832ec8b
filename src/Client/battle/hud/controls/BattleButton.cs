using Brannock.UI;
using Engine;

/// <summary>A button of a battle.</summary>
public class BattleButton : ButtonBase
{
    /// <summary>Whether it works also while a lesson holds the other buttons back.</summary>
    [Fill] private bool isSecondaryForceEnabled;

    protected override void onStart()
    {
        base.onStart();
        if (isSecondaryForceEnabled)
            Enable(UIMode.Secandary);
    }
}
