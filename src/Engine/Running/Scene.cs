namespace Engine;

/// <summary>A named set of root objects that come and go together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    public SafeList<SceneObject> Roots { get; } = [];

    /// <summary>False while the scene is parked: its root objects keep their own switches but none is active.</summary>
    public bool IsShown { get; private set; } = true;

    /// <summary>Parks the scene or shows it again as it was.</summary>
    public void Show(bool shown)
    {
        IsShown = shown;
        foreach (var root in Roots)
            root.RefreshActive();
    }
}
