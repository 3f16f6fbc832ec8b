using Engine;

/// <summary>A canvas for the story that is seen by the UI camera, and hides without one. Only the first of its kind stays.</summary>
public sealed class StoryCanvas : Component
{
    private static StoryCanvas? instance;

    [Fill] private Canvas canvas;
    [Fill] private bool keepAcrossScenes;

    public static StoryCanvas? Instance => instance.Exists() ? instance : null;

    public void InitCanvas()
    {
        if (!canvas.Camera.Exists())
            canvas.Camera = UIManager.UICamera;
        SceneObject.SetActive(true);
    }

    public void DestroyCanvas() => SceneObject.Destroy();

    protected override void OnCreated()
    {
        instance = Instance ?? this;
        if (instance != this)
            DestroyCanvas();
        else if (keepAcrossScenes)
            Stage.Current.Scenes.Keep(SceneObject);
    }

    protected override void OnStarted() => InitCanvas();

    protected override void OnUpdated() => SceneObject.SetActive(canvas.Camera.Exists());
}
