using Engine;

/// <summary>The game's one scenario player. It is made on demand and lives across scenes, until the home screen loads or the game starts anew.</summary>
public sealed class MorvekScenra : Component
{
    private const string DefaultPath = "Scenra/MorvekScenra";

    private static MorvekScenra? instance;

    public static MorvekScenra? Instance => instance.Exists() ? instance : null;

    [Fill]
    public ScenraStarter Starter { get; set; }

    [Fill]
    public MorvekScenraAssetBundleLoader BundleLoader { get; set; }

    /// <param name="path">Ends in the name of a template that comes with the program; empty for the usual one.</param>
    public static void CreateInstanceIfNeeded(string? path = null)
    {
        if (Instance is null)
            Bundle.Find<SceneObject>(Path.GetFileName(string.IsNullOrEmpty(path) ? DefaultPath : path))?.Copy();
    }

    public static void KillInstanceIfThereIs() => Instance?.KillMySelf();

    public void KillMySelf()
    {
        instance = null;
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        Stage.Current.Scenes.Keep(SceneObject);
    }
}
