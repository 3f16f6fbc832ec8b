using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Manager;
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.Resource;
using Brannock.SceneManagement;
using Engine;
using Game.Const;

/// <summary>
/// Prepares what the game needs before anything of its content is there: settings, the player's identity, the servers, the bundles and the texts. Then it
/// has the engine object made, which takes the managers over.
/// </summary>
public sealed class GameEngineBooter : SingletonComponent<GameEngineBooter>
{
    [Fill]
    private NetworkManager networkManager;

    [Fill]
    private LanguageManager languageManager;

    [Fill]
    private AssetBundleServiceManager assetBundleServiceManager;

    [Fill]
    private GameSceneManager sceneManager;

    [Fill]
    private FontManager fontManager;

    [Fill]
    private GameResourceManager resourceManager;

    [Fill]
    private string startScene;

    /// <summary>Makes the engine object where the start scene does not.</summary>
    [Fill]
    private GameEngineCreator gameEngineCreator;

    /// <summary>Offers to try again where the game has nothing to begin with.</summary>
    [Fill]
    private SceneObject failureNotice;

    [Fill]
    private bool isLogging;

    private EngineRestartType restartType;

    /// <summary>Holds the first request back until the program's own server has told its address.</summary>
    public static bool IsServerAwaited { get; set; }

    /// <summary>Whether the game starts without its content; the title then starts it anew.</summary>
    public bool IsBootError { get; set; }

    public void SetRestartType(EngineRestartType type) => restartType = type;

    /// <summary>Hands all managers over to the engine object.</summary>
    public void MergeGameEngineAndDestroy(GameEngine gameEngine)
    {
        while (SceneObject.Children.Count > 0)
            SceneObject.Children[0].SetParent(gameEngine.SceneObject);
        gameEngine.NetworkManager = networkManager;
        gameEngine.LanguageManager = languageManager;
        gameEngine.AssetBundleServiceManager = assetBundleServiceManager;
        gameEngine.SceneManager = sceneManager;
        gameEngine.FontManager = fontManager;
        gameEngine.ResourceManager = resourceManager;
        if (restartType == EngineRestartType.ErrorRestart)
            gameEngine.GameStartupState = StateConst.TOP_SCREEN_STATE;
        else if (restartType == EngineRestartType.UpdateRestart && !IsBootError)
            gameEngine.GameStartupState = StateConst.LOADING_STATE;
        SceneObject.Destroy();
    }

    /// <summary>Tells the player that the game cannot begin. Only a damaged copy of the program comes to this.</summary>
    public void ShowFailure() => failureNotice.Copy();

    protected override void OnStarted()
    {
        Stage.Current.Scenes.Keep(SceneObject);
        GameDatabase.LoadLocalSettings();
        languageManager.SetLanguageSettings();
        ClientIdHelper.LoadClientId();
        restartType = GameEngineRestarter.CurrentRestartType;
        StartTask(Boot());
    }

    private IEnumerator Boot()
    {
        SetupBundleService();
        if (restartType == EngineRestartType.ClearCacheRestart)
        {
            // A service without sources does not count as ready yet and would be left out. Afterwards it has no caches.
            AssetBundles.ClearCache();
            GameUtility.ClearCache();
            SetupBundleService();
        }

        while (IsServerAwaited)
            yield return null;
        DebugLog("初期化： NetworkManager");
        yield return networkManager.Initialize(ClientIdHelper.ClientId, new GameNetworkConfigFactory());
        bool? hasBundles = null;
        AssetBundles.InitializeService(isReady => hasBundles = isReady);
        yield return Wait.Until(() => hasBundles.HasValue);

        // Without a server there is still the content on the device; the title sees to the connection.
        IsBootError = hasBundles == false;

        DebugLog("初期化： LanguageManager");
        var texts = languageManager.Initialize();
        yield return Wait.Until(() => texts.IsDone);
        DebugLog("初期化： FontManager");
        var fonts = fontManager.Initialize();
        yield return Wait.Until(() => fonts.IsDone);
        yield return resourceManager.Initialize();

        if (restartType == EngineRestartType.UpdateRestart && !IsBootError)
            gameEngineCreator.CopyObject();
        else
            yield return LoadStartScene();
    }

    private void SetupBundleService()
    {
        assetBundleServiceManager.Setup(
            new AssetBundleManager(),
            PlatformUtility.GetPlatformName(),
            new AssetBundleErrorWrapper(ApiCommonErrorHandler.GetHandler()),
            new AssetBundleGameVersionHandler());
        AssetBundles.CompressionHandler.AddCompressionRule(new RegexCompressionRule("tex_*", BundleCompression.Uncompressed));
        AssetBundles.CompressionHandler.AddCompressionRule(new RegexCompressionRule(".*", BundleCompression.Lz4));
    }

    private IEnumerator LoadStartScene()
    {
        sceneManager.SetAllowSimulateMode(assetBundleServiceManager.IsSimulateMode);
        var bundleName = AssetBundleConst.Scene.BundleName(startScene);
        AssetBundles.LoadAssetBundle(new BundleDownloadParameters(bundleName, "", false));
        yield return AssetBundles.WaitUntilAllFinished(bundleName, "");
        if (!AssetBundles.IsBundleLoaded(bundleName))
        {
            Log.Error($"[GameEngineBooter]: シーンバンドルを見つけられません：{bundleName}");
            ShowFailure();
            yield break;
        }

        if (GameEngine.Instance is null)
            yield return sceneManager.ChangeScene(startScene, LoadSceneMode.Single);
        else if (sceneManager.ActiveScene == startScene)
            GameLog.Output("トップに戻る: スタートシーンは既にロード済みです");
        else
            GameLog.ErrorOutput("トップに戻る: GameEngineインスタンスが存在しますが、スタートシーンに遷移していません");
    }

    private void DebugLog(string line)
    {
        if (isLogging)
            Log.Info($"[GameStartupManager]: {line}");
    }
}
