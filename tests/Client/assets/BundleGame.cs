using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Manager;
using Brannock.AssetBundles.Update;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;
using Requests.Http;

namespace Client.Tests;

/// <summary>As much of the game's start as brings its bundles up to date. Belongs to the present stage, and ends with it.</summary>
internal sealed class BundleGame : IAssetBundleUpdateCallbackHandler
{
    private readonly ApiCommonErrorHandler errors;
    private readonly NetworkManager network;
    private readonly AssetBundleServiceManager host;

    public BundleGame(Uri apiAddress)
    {
        UrlConst.ApiUrl = apiAddress.AbsoluteUri;
        GameDatabase.LoadLocalSettings();
        var root = new SceneObject("Game");
        errors = root.AddComponent<ApiCommonErrorHandler>();
        ApiCommonErrorHandler.GetHandler().Register(HttpRequestResult.HttpError, (_, retry, _, _) =>
        {
            Dialogs++;
            Retry = retry;
        });
        root.AddComponent<HttpGameVersionModule>();
        network = root.AddComponent<NetworkManager>();
        network.HttpModulesObject = root;
        host = Bundle.FromFile("boot", Path.Combine(Files.Shipped, "boot")).Load<SceneObject>("Assets")!.Copy(root).GetComponent<AssetBundleServiceManager>()!;
    }

    /// <summary>How many dialogs about failures the player would have seen.</summary>
    public int Dialogs { get; private set; }

    /// <summary>What the last dialog would have offered to do again.</summary>
    public Action? Retry { get; private set; }

    /// <summary>The download sizes that the player was asked about.</summary>
    public List<long> Questions { get; } = [];

    /// <summary>How many bundles the update has fetched.</summary>
    public int Downloads { get; private set; }

    /// <summary>Whether the start has succeeded; null until it has ended.</summary>
    public bool? HasStarted { get; private set; }

    /// <summary>How the update has ended; null until then.</summary>
    public GameUpdateResult? Result { get; private set; }

    public AssetBundleManager Service { get; } = new();

    /// <summary>Starts the game up to where it could be updated.</summary>
    public void Start() => host.StartTask(Boot());

    public void Update()
    {
        Result = null;
        AssetBundles.UpdateBundles(this);
    }

    /// <summary>Starts the game and brings it up to date.</summary>
    public void StartWhole(SteppedStage stage)
    {
        Start();
        stage.Await(() => HasStarted is not null, "The game has not started");
        Update();
        stage.Await(() => Result is not null, "The update has not ended");
    }

    /// <summary>The texts in some bundles; a dash for each that cannot be loaded.</summary>
    public List<string> Read(SteppedStage stage, params IReadOnlyList<string> bundles)
    {
        var requests = bundles.Select(bundle => Service.RequestAsset<TextAsset>(bundle, bundle, true)!).ToList();
        stage.Await(() => requests.TrueForAll(request => request.IsDone), $"An asset of {string.Join(' ', bundles)} has not ended");
        foreach (var (bundle, request) in bundles.Zip(requests))
        {
            if (!request.IsError)
                Service.UnloadBundle(bundle, true, true);
        }

        return requests.ConvertAll(request => request.GetAsset<TextAsset>()?.Text ?? "-");
    }

    public void OnBeforeDownload(UpdateStatusController statusController)
    {
        Questions.Add(statusController.TotaDownloadlSize);
        statusController.Continue();
    }

    public void OnDownloadStarted(BundleDownloadList downloadList) => Downloads = downloadList.Count;

    public void OnUpdateComplete(GameUpdateResult updateResult) => Result = updateResult;

    private IEnumerator Boot()
    {
        host.Setup(Service, PlatformUtility.GetPlatformName(), new AssetBundleErrorWrapper(ApiCommonErrorHandler.GetHandler()), new AssetBundleGameVersionHandler());
        yield return network.Initialize("", new GameNetworkConfigFactory());
        AssetBundles.InitializeService(hasStarted => HasStarted = hasStarted);
    }
}
