using Engine;

/// <summary>Holds the status display until its scene has started.</summary>
public sealed class StartStatusGUI : Component
{
    [Fill]
    public StatusGUI? Status { get; set; }

    protected override void OnStarted() => Destroy();
}
