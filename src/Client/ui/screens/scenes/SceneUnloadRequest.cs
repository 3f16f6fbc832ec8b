using Engine;

namespace Brannock.SceneManagement;

/// <summary>A scene on its way out; it is gone with the next frame.</summary>
public sealed class SceneUnloadRequest(string sceneName) : IWait
{
    public string SceneName { get; } = sceneName;

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void StartUnload() => Stage.Current.Service<Arrivals>().Post(() =>
    {
        var scenes = Stage.Current.Scenes;
        if (scenes.Find(SceneName) is { } scene)
            scenes.Remove(scene);
        IsDone = true;
    });
}
