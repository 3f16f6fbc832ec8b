using Brannock.ScreenManagement;
using Engine;

/// <summary>Holds a manager for dialogs. Whoever opens it says when it has loaded.</summary>
public sealed class DialogScreen : ScreenBase
{
    [Fill]
    public ScreenManager? DialogScreenManager { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
    }
}
