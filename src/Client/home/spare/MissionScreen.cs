using Brannock.ScreenManagement;
using Engine;

/// <summary>Holds screens of missions. Whoever opens it says when it has loaded.</summary>
public sealed class MissionScreen : ScreenBase
{
    [Fill]
    public ScreenManager? MissionScreenManager { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
    }
}
