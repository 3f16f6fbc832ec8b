using Brannock.ScreenManagement;
using Engine;

/// <summary>Holds screens of its own. Whoever opens it says when it has loaded.</summary>
public class MenuScreen : ScreenBase
{
    [Fill]
    protected ScreenManager? MenuScreenManager;

    public override void StartLoading(ScreenData screenData)
    {
    }
}
