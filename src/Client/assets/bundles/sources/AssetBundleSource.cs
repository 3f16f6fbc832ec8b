/*
 * Holds one source of bundles: where its folder lies and the manifest that names its bundles with
 * their hashes, sizes and dependencies. Initialize is the way in: SetMode settles folder, type and
 * address, then the manifest comes from the device, or by a request whose answer is parsed in the
 * background and, unless it is the shipped one, saved. Questions about bundles are answered from
 * that manifest and give false, null, 0 or an empty list while there is none. A failure sets
 * IsError, which also ends the waiting.
 */
using System.Collections;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Manager;
using Brannock.AssetBundles.Utility;
using Brannock.Extensions;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;
using Requests.Http;

namespace Brannock.AssetBundles._Internal;

public sealed class AssetBundleSource(AssetBundleSourceParams parameters) : IAssetBundleSource
{
    private CustomBundleManifestV2? manifest;

    /// <summary>
    /// A failure counts too, so that Initialize, which waits for this, also ends when no manifest
    /// comes.
    /// </summary>
    public bool IsInitialized => IsError || manifest is not null;

    public bool IsError { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public string SourceFolder { get; private set; } = parameters.RuntimeName;

    public string SourceName => Parameters.Name;

    public string SourceUrl { get; private set; } = "";

    public AssetBundleSourceMode SourceMode { get; private set; }

    public AssetBundleSourceType SourceType { get; private set; } = parameters.SourceMode;

    public BundleManifestType ManifestType { get; private set; } = parameters.ManifestType;

    /// <summary>
    /// A copy, because SetMode changes HasFileSizeManifest and the object in the settings must keep
    /// its own value.
    /// </summary>
    public AssetBundleSourceParams Parameters { get; } = parameters with { };

    public CustomBundleManifestV2? Manifest => manifest;

    /// <summary>The version whose manifest has just come from the server; null for one that was on the device, and after a failure.</summary>
    public int? RemoteVersion { get; private set; }

    public void SetManifest(CustomBundleManifestV2 newManifest) => manifest = newManifest;

    /// <summary>Takes a manifest for its own once it has been saved for the next start.</summary>
    public void SetAndSaveManifest(CustomBundleManifestV2 newManifest, int version) => SetAndSaveManifest(newManifest, version, setError);

    public string GetBundleUrl(string bundleName) => SourceUrl.EnsureEndsWith("/") + bundleName;

    public string GetManifestUrl(string manifestName) => SourceUrl.EnsureEndsWith("/") + manifestName;

    public bool ContainsBundle(string bundleName) => manifest?.ContainsBundle(bundleName) ?? false;

    public IReadOnlyList<string> GetAllBundleNames() => manifest?.GetAllBundleNames() ?? [];

    public IReadOnlyList<string> GetBundleDependencies(string bundleName) => manifest?.GetDependencies(bundleName) ?? [];

    public IReadOnlyList<string> GetAllBundleDependencies(string bundleName) => GetBundleDependencies(bundleName);

    public Hash128? GetBundleHash(string bundleName, bool isManifest) => manifest?.GetBundleHash(bundleName);

    public long GetTotalBundleSize(IEnumerable<string> bundleNames) => manifest?.GetTotalBundleSize(bundleNames) ?? 0;

    public long GetBundleDownloadSize(string bundleName) => manifest?.GetBundleSize(bundleName) ?? 0;

    public void SetMode(AssetBundleSourceMode sourceMode, string remoteUrl, string rootSourceName)
    {
        // A later call with another mode does not set these values back, so a source switched to
        // the shipped copy keeps that type; UpdateSources makes a new source to reach the server.
        if (sourceMode == AssetBundleSourceMode.FromBackup)
        {
            if (Parameters.HasLocalBackup)
                SourceFolder = Parameters.LocalBackupSourceName;
            SourceType = AssetBundleSourceType.StreamingAssets;
            ManifestType = Parameters.BackupManifestType;
            Parameters.HasFileSizeManifest = false;
        }

        SourceMode = sourceMode;
        RemoteVersion = null;
        // Must come last, as GenerateUrl reads the SourceFolder and SourceType set above.
        SourceUrl = GenerateUrl(remoteUrl, rootSourceName, Parameters.IsLocalized ? GameDatabase.PlayerSettings.CurrentLanguageCode : "");
    }

    /// <summary>The address of the source's folder: the platform's folder, the language's and the source's own, as far as it has them.</summary>
    public string GenerateUrl(string remoteUrl, string rootSourceName, string languageName)
    {
        var url = SourceType switch
        {
            AssetBundleSourceType.StreamingAssets => new Uri(Files.Shipped).AbsoluteUri,
            AssetBundleSourceType.RemoteServer => remoteUrl.Length > 0 ? remoteUrl : BundleUtils.DefaultServerUrl,
            AssetBundleSourceType.LocalServer => BundleUtils.GetDevelopmentServerUrl(),
            _ => "",
        };
        url = url.EnsureEndsWith("/");
        // The root source's own folder would otherwise appear twice. With base "b", root "r" and
        // language "en", a folder "f" gives "b/r/en/f/", while the root source with folder "r"
        // gives "b/en/r/".
        if (rootSourceName != SourceFolder)
            url += rootSourceName;
        if (languageName.Length > 0)
            url = url.EnsureEndsWith("/") + languageName;
        if (SourceFolder.Length > 0)
            url = url.EnsureEndsWith("/") + SourceFolder;
        return url.EnsureEndsWith("/");
    }

    /// <summary>A task that gets the manifest. It ends when the manifest is there or has failed to come.</summary>
    public IEnumerator Initialize(AssetBundleManager assetBundleManager, AssetBundleSourceMode sourceMode, IAssetBundleErrorHandler errorHandler)
    {
        SetMode(sourceMode, assetBundleManager.RemoteUrl, assetBundleManager.Sources.RootSourceName);
        // A downloaded manifest is also saved under this number, so one from the server goes under
        // the server's version and not the device's.
        var version = sourceMode == AssetBundleSourceMode.FromRemote ? assetBundleManager.ServerVersion : assetBundleManager.CurrentClientVersion;
        // Version 0 means that the device holds no bundles yet, so there is nothing to look up.
        if (sourceMode == AssetBundleSourceMode.FromCache && version != 0)
        {
            var saved = new SavedManifest(SourceFolder, version);
            yield return saved;
            manifest = saved.Manifest;
            if (manifest is not null)
                yield break;
        }

        var request = NetworkManager.HttpServer!.Get(GetManifestUrl(ManifestUtil.MaifestNameV2(SourceFolder)), RequestSettings.DefaultGet.NoSession());
        if (request is not null)
            yield return Wait.While(() => request is { IsDone: false, IsAborted: false });
        onManifestDownloaded(request?.Response, version, errorHandler);
        // Parsing and saving still run in the background after the call above has returned.
        yield return Wait.Until(() => IsInitialized);
        if (sourceMode == AssetBundleSourceMode.FromRemote && !IsError)
            RemoteVersion = version;
    }

    /// <summary>A failure counts as soon as the player has been told, so that the game can start with what came with it.</summary>
    private void onManifestDownloaded(HttpResponseBase? response, int version, IAssetBundleErrorHandler errorHandler)
    {
        // The handler stands first so that it is told of a missing response too, as status 0; its
        // true counts as a failure.
        if (errorHandler.OnErrorHttp(response?.StatusCode ?? 0, null) || response is null)
        {
            setError($"The manifest has not come: {response?.StatusCode} {response?.ErrorString}");
            return;
        }

        // Thousands of entries take longer than a frame.
        Background.Run(
            () => CustomBundleManifestV2.Parse(response.UncompressedResponseString()) ?? throw new FormatException("There is no manifest."),
            downloaded => SetAndSaveManifest(downloaded, version, Fail),
            _ => Fail("ダウンロードしたマニフェストデータの形式にはエラーがあります"));

        // Serves both a manifest that cannot be parsed and one that cannot be saved. The player is
        // told before setError, because IsError lets Initialize end.
        void Fail(string message)
        {
            errorHandler.OnErrorCustom((int)HttpRequestResult.HttpError, null);
            setError(message);
        }
    }

    private void SetAndSaveManifest(CustomBundleManifestV2 newManifest, int version, Action<string> onFailed)
    {
        // A shipped manifest is taken as it is. Any other is set only after Save has succeeded, so
        // a failed write ends in an error and not in a manifest that the next start would miss.
        if (SourceMode == AssetBundleSourceMode.FromBackup)
            manifest = newManifest;
        else
            Background.Run(() => Save(newManifest, version), saved => manifest = saved, error => onFailed(error.Message));
    }

    private CustomBundleManifestV2 Save(CustomBundleManifestV2 newManifest, int version)
    {
        // Folder and version are the keys by which SavedManifest finds it at the next start.
        ManifestUtil.SaveManifestV2(SourceFolder, version, newManifest);
        return newManifest;
    }

    private void setError(string message)
    {
        ErrorMessage = $"[AssetBundleSource]: {message}";
        // Set after the message, since IsError makes IsInitialized true and ErrorMessage may then
        // be read.
        IsError = true;
        Log.Error($"[AssetBundleSource({SourceName})]: {ErrorMessage}");
    }
}
