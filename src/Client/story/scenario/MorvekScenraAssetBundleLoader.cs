using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Engine;
using Game.Const;

/// <summary>Gives the scenario player its book and its files out of the game's bundles.</summary>
public sealed class MorvekScenraAssetBundleLoader : Component
{
    [Fill] private ScenarioPlayer _engine;
    [Fill] private string scenarioAssetBundleName = "";
    [Fill] private string scenarioAssetName = "";
    [Fill] private string tutorialBundleName = "";

    /// <summary>Whether a file waits until it is needed; else it loads as soon as it is looked up.</summary>
    [Fill] private bool isLoadingWhenAssetUses;

    public enum StrageType
    {
        Local = 0,
        Packaged = 1,
        Server = 2,
    }

    /// <summary>While set, all files come out of one small bundle, so that a new player need not wait for the rest.</summary>
    public static bool IsTutorial { get; set; }

    public static string TutorialBundleName { get; private set; } = "";

    /// <summary>The player never fetches a file itself; the bundle service does.</summary>
    public StrageType Strage => StrageType.Local;

    public ScenarioPlayer Engine => _engine;

    public static string CreateBundlePath(string assetPath) => IsTutorial ? TutorialBundleName : FormatBundlePath(assetPath);

    /// <summary>The bundle of a file's folder: "scenra_texture_character" for "Texture/Character/hero.png".</summary>
    public static string FormatBundlePath(string assetPath) => $"scenra_{string.Join('_', assetPath.Split('/', '\\')[..^1])}".ToLowerInvariant();

    /// <summary>Releases the bundle of a request. One that is still loading will hold its bundle even if nobody waits for it any more, so it is released then.</summary>
    internal static void GiveBack(IAssetLoadRequest? request, string bundleName)
    {
        if (request is { IsDone: false })
            request.OnCompleted += done => GiveBack(done, bundleName);
        else if (request is { IsError: false } && AssetBundles.IsServiceReady)
            AssetBundles.UnloadBundle(bundleName, false, true);
    }

    public ScenarioFile FindAsset(ScenarioFileInfo fileInfo)
    {
        var asset = new MorvekScenraResourceAsset(fileInfo);
        if (!isLoadingWhenAssetUses)
            asset.StartLoading();
        return asset;
    }

    protected override void OnCreated()
    {
        TutorialBundleName = tutorialBundleName;
        StartTask(LoadEngine());
        _engine.FindFile.Add(FindAsset);
    }

    private IEnumerator LoadEngine()
    {
        GameLog.Output();
        yield return Wait.Until(() => GameEngine.IsStartInitialized && AssetBundles.IsServiceReady);
        var source = AssetBundles.Sources.HasSource(AssetBundleConst.Sources.LOCAL_SCENRA) ? AssetBundleConst.Sources.LOCAL_SCENRA : AssetBundleConst.Sources.REMOTE_SCENRA;
        var request = AssetBundles.RequestAsset<TextAsset>(new BundleDownloadParameters(scenarioAssetBundleName, scenarioAssetName, source));
        var scenarios = new ScenarioBook();
        try
        {
            yield return request;
            if (request?.GetAsset<TextAsset>() is not { } text || scenarios.Read(text.Text).Count > 0)
                Log.Error(scenarioAssetBundleName + " is NOT a Scenario File.");
            if (scenarios.Scenarios.Count == 0)
                Log.Error("No Scenarios.");
        }
        finally
        {
            GiveBack(request, scenarioAssetBundleName);
        }

        // With an empty book every scenario ends at once, and nobody waits for ever.
        _engine.Boot(scenarios);
    }
}
