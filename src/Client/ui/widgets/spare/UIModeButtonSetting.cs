using Engine;

namespace Brannock.UI;

/// <summary>Says in a template whether a button can be pressed in a mode.</summary>
public sealed class UIModeButtonSetting : Component
{
    [Fill]
    private bool enabled;

    [Fill]
    private UIMode mode;

    [Fill]
    private ButtonBase button;

    protected override void OnStarted()
    {
        if (enabled)
            button.Enable(mode);
        else
            button.Disable(mode);
    }
}
