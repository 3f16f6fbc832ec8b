using Brannock.ScreenManagement;

/// <summary>The bar below the screens of a manager.</summary>
public class Footer : ScreenBase
{
    protected ScreenManager? screenManage;

    public void Initialize(ScreenManager screen) => screenManage = screen;

    /// <inheritdoc cref="Header.OnScreenChangedHeder"/>
    public virtual void OnScreenChangedFooter(ScreenBase newScreen, ScreenBase? oldScreen)
    {
    }
}
