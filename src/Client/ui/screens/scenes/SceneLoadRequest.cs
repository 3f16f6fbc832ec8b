using System.Collections;
using Brannock.AssetBundles;
using Brannock.ObjectPool;
using Brannock.StateManagement;
using Engine;

namespace Brannock.SceneManagement;

/// <summary>A scene on its way: first its bundle, then the scene itself, which enters as soon as it may.</summary>
public sealed class SceneLoadRequest(
    string sceneName,
    LoadSceneMode mode,
    bool allowSceneActivation,
    Action<SceneLoadRequest>? onLoadingComplete,
    Action<SceneLoadRequest>? onActivationRequired) : ISceneLoadRequest, IWait
{
    private BundleWaitRequest? sceneBundleWaitRequest;
    private SceneLoad? asyncOperation;
    private bool allowSceneActivation = allowSceneActivation;
    private bool isStartSceneLoadNextFrame;

    /// <summary>The scene's name.</summary>
    public string AssetName { get; } = sceneName;

    /// <summary>The bundle that had to be loaded for it; null when it was there already.</summary>
    public string? SceneBundleName { get; private set; }

    public float Progress => asyncOperation?.Progress ?? 0;

    /// <summary>True when the scene is in place, and when it will never be.</summary>
    public bool IsDone => asyncOperation is { IsDone: true } || IsError;

    public bool IsError { get; private set; }

    public bool KeepWaiting => !IsDone;

    public bool RequiresActivation => asyncOperation is not null && !allowSceneActivation;

    /// <summary>Whether the scene only waits to be let in.</summary>
    public bool WaitingForActivation => RequiresActivation && Progress >= SceneLoad.Ready;

    internal LoadSceneMode Mode => mode;

    /// <summary>Whether the bundle came, but no such scene was in it.</summary>
    internal bool IsMissing => asyncOperation is { IsDone: true, Scene: null };

    /// <summary>Lets the scene in.</summary>
    public void TriggerSceneChange()
    {
        if (asyncOperation is null)
        {
            Log.Error($"[LoadSceneRequest]: Tried to change scene to {AssetName} before loading has completed! /　このメソッドはシーンの読み込みが終わるまで、呼び出してはいけない");
            return;
        }

        allowSceneActivation = true;
        asyncOperation.MayEnter = true;
    }

    /// <summary>Scenes have no asset to get.</summary>
    public T? GetAsset<T>()
        where T : class
    {
        Log.Error("[LoadSceneRequest]: GetAsset() cannot be used for scenes.");
        return null;
    }

    public IEnumerator Load()
    {
        yield return this;
    }

    /// <summary>Begins with the scene itself, when an open bundle has it.</summary>
    internal void Start()
    {
        asyncOperation = new SceneLoad(AssetName, mode == LoadSceneMode.Additive) { MayEnter = allowSceneActivation };
    }

    internal void StartAfter(string bundleName, BundleWaitRequest bundle)
    {
        SceneBundleName = bundleName;
        sceneBundleWaitRequest = bundle;
    }

    /// <summary>Goes on once a frame; answers whether the request has come to its end.</summary>
    internal bool Step()
    {
        if (isStartSceneLoadNextFrame)
        {
            isStartSceneLoadNextFrame = false;
            Start();
        }

        if (sceneBundleWaitRequest is { IsDone: true } bundle)
        {
            sceneBundleWaitRequest = null;
            IsError = bundle.IsError;
            isStartSceneLoadNextFrame = !IsError;
        }

        if (WaitingForActivation)
            onActivationRequired?.Invoke(this);
        IsError |= IsMissing;
        return IsDone;
    }

    internal void Complete()
    {
        if (onLoadingComplete is null)
            return;
        ObjectPoolManager.Instance?.Clear();
        onLoadingComplete(this);
    }
}
