using Brannock.ScreenManagement;
using Engine;

namespace Brannock.GlobalUI;

/// <summary>A part of the screen that stays while screens change, and may change them.</summary>
public abstract class GlobalUIBase : Component
{
    protected ScreenManager? screenManager;

    public void SetScreenManager(ScreenManager rootScreenManager) => screenManager = rootScreenManager;

    public void ChangeScreen(string screenName) => screenManager?.ChangeScreen(screenName, ScreenOption.None);
}
