/*
 * Keeps one live mission canvas at a time: the first registers itself in a static field, and later
 * ones destroy themselves on creation. Updates then destroy it once its window is inactive, unless
 * it is kept across scenes, or hide it when its camera is gone. InitCanvas shows it again and
 * looks for a new camera.
 */
using Engine;

/// <summary>Holds a mission window on a canvas of its own, and goes with that window unless it is kept across scenes.</summary>
public sealed class MissionCanvas : Component
{
    private static MissionCanvas? instance;

    [Fill] private Canvas canvasForCamera;
    [Fill] private SceneObject missionWindow;
    [Fill] private bool keepAcrossScenes;

    /// <summary>
    /// The static field can outlast its object, so a destroyed canvas reads as null and the next
    /// one can register.
    /// </summary>
    public static MissionCanvas? Instance => instance.Exists() ? instance : null;

    public void InitCanvas()
    {
        SceneObject.SetActive(true);
        FindCamera();
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        if (keepAcrossScenes)
            Stage.Current.Scenes.Keep(SceneObject);
    }

    protected override void OnStarted() => FindCamera();

    protected override void OnUpdated()
    {
        if (!keepAcrossScenes && !missionWindow.ActiveSelf)
            SceneObject.Destroy();
        else if (!canvasForCamera.Camera.Exists())
            SceneObject.SetActive(false);
    }

    private void FindCamera()
    {
        if (!canvasForCamera.Camera.Exists())
            canvasForCamera.Camera = UIManager.UICamera;
    }
}
