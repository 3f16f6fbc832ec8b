using Engine;

/// <summary>Shows the version of the game.</summary>
public sealed class VersionInfo : Component
{
    [Fill]
    private Label VersionText;

    protected override void OnStarted() => VersionText.Text = $"Ver:{AppVersion.BundleVersion()}";
}
