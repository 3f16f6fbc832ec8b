using Brannock.ScreenManagement;
using Engine;

/// <summary>Holds screens of news, and has nothing to load itself.</summary>
public sealed class NewsScreen : ScreenBase
{
    [Fill]
    public ScreenManager? NewsScreenManager { get; private set; }
}
