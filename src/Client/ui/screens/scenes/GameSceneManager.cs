using Brannock.AssetBundles;
using Brannock.StateManagement;
using Brannock.Utility;
using Engine;

namespace Brannock.SceneManagement;

/// <summary>Loads scenes by name, each from a bundle of its own, and says which one is active. A scene that is not active can be parked: switched off until it is active again.</summary>
public sealed class GameSceneManager : Component, ISceneManager
{
    private static readonly SoleInstance<GameSceneManager> instance = new("[GameSceneManager]: Multiple instances detected!");

    private readonly List<SceneLoadRequest> sceneLoaders = [];
    private readonly List<SceneUnloadRequest> unloadSceneRequests = [];
    private string? currentLoadedSceneBundle;

    public delegate void ActiveSceneChangedHandler(Scene oldScene, Scene newScene);

    /// <summary>Raised when another scene has become the active one, and shows.</summary>
    public event ActiveSceneChangedHandler? OnActiveSceneChanged;

    public static GameSceneManager? Instance => instance.Current;

    /// <summary>The name of the active scene.</summary>
    public string ActiveScene => Stage.Current.ActiveScene.Name;

    /// <summary>Whether bundles come straight from the sources of the content; loading takes no notice of it.</summary>
    public bool AllowSimulateMode { get; private set; }

    public static string SceneBundleName(string sceneName) => $"sce_{sceneName}".ToLowerInvariant();

    public void SetAllowSimulateMode(bool value) => AllowSimulateMode = value;

    public bool IsSceneLoading(string sceneName) => sceneLoaders.Exists(request => request.AssetName == sceneName);

    /// <summary>Loads a scene that enters as soon as it is ready; see <see cref="LoadScene"/>.</summary>
    public SceneLoadRequest? ChangeScene(string sceneName, LoadSceneMode mode, Action<SceneLoadRequest>? onComplete = null) =>
        LoadScene(sceneName, true, mode, onComplete, null);

    /// <summary>Loads a scene. When it is on its way already, the answer is that request, as it was asked for first.</summary>
    /// <param name="sceneName">The scene's exact name.</param>
    /// <param name="activateScene">Whether it enters as soon as it is ready; else <see cref="SceneLoadRequest.TriggerSceneChange"/> lets it in.</param>
    /// <param name="mode">Whether the other scenes stay.</param>
    /// <param name="onComplete">Called once the scene is in place.</param>
    /// <param name="onActivationRequired">Called in every frame in which the scene waits to be let in.</param>
    /// <returns>Null when there is no such scene; the player has been told.</returns>
    public SceneLoadRequest? LoadScene(string sceneName, bool activateScene, LoadSceneMode mode, Action<SceneLoadRequest>? onComplete, Action<SceneLoadRequest>? onActivationRequired)
    {
        if (sceneLoaders.Find(pending => pending.AssetName == sceneName) is { } known)
            return known;
        var bundleName = SceneBundleName(sceneName);
        var isAtHand = Bundle.Open.Any(bundle => bundle.Contains(sceneName));
        if (!isAtHand && !(AssetBundles.AssetBundles.IsServiceReady && AssetBundles.AssetBundles.Sources.BundleExists(bundleName)))
        {
            ShowError(sceneName);
            return null;
        }

        var request = new SceneLoadRequest(sceneName, mode, activateScene, onComplete, onActivationRequired);
        sceneLoaders.Add(request);
        AssetPool.Instance?.RemoveLevel(PoolLevel.SceneDestory);
        if (isAtHand)
        {
            request.Start();
            return request;
        }

        AssetBundles.AssetBundles.LoadAssetBundle(new BundleDownloadParameters(bundleName, "", false));
        request.StartAfter(bundleName, AssetBundles.AssetBundles.WaitUntilAllFinished(bundleName, ""));
        return request;
    }

    ISceneLoadRequest? ISceneManager.LoadScene(string sceneName, Action<ISceneLoadRequest> onComplete, Action<ISceneLoadRequest> onActivationRequired) =>
        LoadScene(sceneName, false, LoadSceneMode.Single, onComplete, onActivationRequired);

    /// <summary>Ends a scene and all in it. If it was the active one, another open scene takes its place.</summary>
    public SceneUnloadRequest UnloadScene(string sceneName)
    {
        if (unloadSceneRequests.Find(pending => pending.SceneName == sceneName) is { } known)
            return known;
        var request = new SceneUnloadRequest(sceneName);
        unloadSceneRequests.Add(request);
        request.StartUnload();
        return request;
    }

    /// <summary>Makes an open scene the active one; false when there is none of that name.</summary>
    /// <param name="sceneName">The scene's exact name.</param>
    /// <param name="disableOldScene">Whether the scene that was active is parked.</param>
    public bool SetActiveScene(string sceneName, bool disableOldScene)
    {
        var scenes = Stage.Current.Scenes;
        if (scenes.Find(sceneName) is not { } scene)
            return false;
        if (disableOldScene && scenes.Active != scene)
            scenes.Active.Show(false);
        scenes.Active = scene;
        return true;
    }

    protected override void OnCreated()
    {
        if (!instance.TryBecome(this))
            return;
        Stage.Current.Scenes.ActiveChanged += OnActiveChanged;
    }

    protected override void OnUpdated()
    {
        unloadSceneRequests.RemoveAll(request => request.IsDone);
        for (var i = sceneLoaders.Count - 1; i >= 0; i--)
        {
            var request = sceneLoaders[i];
            if (!request.Step())
                continue;
            sceneLoaders.Remove(request);
            if (!request.IsError)
                OnSceneLoaded(request);
            else if (request.IsMissing)
                ShowError(request.AssetName);
        }
    }

    protected override void OnDestroyed() => Stage.Current.Scenes.ActiveChanged -= OnActiveChanged;

    private static void ShowError(string sceneName) =>
        ErrorDialog.ShowDialog("シーンエラー", $"シーン{sceneName}を見つけられません。BuildSettingsに追加しましたでしょうか?");

    private void OnSceneLoaded(SceneLoadRequest request)
    {
        request.Complete();

        // A scene that is loaded again goes on with the bundle that it has.
        if (request.Mode != LoadSceneMode.Single || currentLoadedSceneBundle == SceneBundleName(request.AssetName))
            return;
        if (currentLoadedSceneBundle is { } old)
            AssetBundles.AssetBundles.UnloadBundle(old, true, true);
        currentLoadedSceneBundle = request.SceneBundleName;
    }

    private void OnActiveChanged(Scene oldScene, Scene newScene)
    {
        newScene.Show(true);
        OnActiveSceneChanged?.Invoke(oldScene, newScene);
    }
}
