using Brannock.ScreenManagement;
using Engine;

/// <summary>The bar above the screens of a manager.</summary>
public class Header : ScreenBase
{
    protected ScreenManager? screenManage;

    public void SetScreenManager(ScreenManager? screen) => screenManage = screen ?? screenManage;

    /// <summary>Another screen opens.</summary>
    /// <param name="newScreen">Its template, or the screen itself when it was there before.</param>
    /// <param name="oldScreen">The screen that it follows.</param>
    public virtual void OnScreenChangedHeder(ScreenBase newScreen, ScreenBase? oldScreen)
    {
    }
}
