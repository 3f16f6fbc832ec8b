using Engine;

/// <summary>Stands in a screen or scene that needs the scenario player, makes it, and goes.</summary>
public sealed class MorvekScenraStarter : Component
{
    [Fill] private string morvekScenraResourcePath = "";

    protected override void OnCreated()
    {
        if (GameEngine.Instance is null)
            Destroy();
        else
            MorvekScenra.CreateInstanceIfNeeded(morvekScenraResourcePath);
    }

    protected override void OnStarted() => Destroy();
}
