using Brannock.ScreenManagement;
using Engine;

namespace Brannock.UI;

/// <summary>Makes a button close a dialog, whatever else is done with the button's callbacks.</summary>
public class ButtonCloseScreen : Component
{
    [Fill]
    private ButtonBase? button;

    [Fill]
    private ScreenBase? screen;

    protected override void OnStarted() => setCloseScreen();

    protected virtual void setCloseScreen() =>
        button?.SetGroupClickCallback(() => ScreenManager.Main?.DialogScreenManager?.CloseScreen(screen!), nameof(ButtonCloseScreen));
}
