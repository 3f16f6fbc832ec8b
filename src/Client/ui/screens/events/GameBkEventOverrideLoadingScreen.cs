using Engine;

namespace Game.BkEvent;

/// <summary>The pages of the loading screen while an event is on. It stands on the transition manager's object.</summary>
public sealed class GameBkEventOverrideLoadingScreen : Component
{
    [Fill]
    private string eventKey = "";

    [Fill]
    public List<LoadingScreenSettings> TempLoadingScreenSettings { get; set; } = [];

    public bool IsActive => eventKey == GameBkEventManager.Key;
}
