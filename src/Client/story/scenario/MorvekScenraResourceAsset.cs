using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Engine;
using Game.Const;

/// <summary>A file of the scenarios that comes out of the game's bundles.</summary>
public sealed class MorvekScenraResourceAsset(ScenarioFileInfo info) : ScenarioFile(info)
{
    private IAssetLoadRequest? loadRequest;

    /// <summary>Empty until loading begins, which is when the bundle is chosen.</summary>
    public string ResourceBundleName { get; private set; } = "";

    /// <summary>Whether the file was looked up during the tutorial.</summary>
    public bool IsTutorial { get; } = MorvekScenraAssetBundleLoader.IsTutorial;

    /// <summary>The bundle service does the downloading.</summary>
    public override bool CheckCacheOrLocal() => true;

    public void StartLoading()
    {
        GameLog.Output(Info.FileName);
        ResourceBundleName = MorvekScenraAssetBundleLoader.CreateBundlePath(Info.FileName);
        var isLocal = AssetBundles.Sources.BundleExists(AssetBundleConst.Sources.LOCAL_SCENRA, ResourceBundleName);
        var order = new BundleDownloadParameters(
            ResourceBundleName, Path.GetFileNameWithoutExtension(Info.FileName), isLocal ? AssetBundleConst.Sources.LOCAL_SCENRA : AssetBundleConst.Sources.REMOTE_SCENRA);
        loadRequest = Info.FileType switch
        {
            ScenarioFileType.Text => AssetBundles.RequestAsset<TextAsset>(order),
            ScenarioFileType.Texture => AssetBundles.RequestAsset<Texture>(order),
            ScenarioFileType.Sound => AssetBundles.RequestAsset<SoundClip>(order),
            _ => AssetBundles.RequestAsset<object>(order),
        };
    }

    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        if (loadRequest is null)
            StartLoading();
        if (loadRequest is not null)
            yield return loadRequest;

        var asset = loadRequest?.GetAsset<object>();
        (Text, Texture, Sound, Other) = (asset as TextAsset, asset as Texture, asset as SoundClip, Info.FileType == ScenarioFileType.Other ? asset : null);
        IsLoadEnd = true;
        (loadRequest is { IsError: false } ? onComplete : onFailed)();
    }

    /// <summary>Gives the bundle back, or has it given back as soon as the file is loaded; the asset stays.</summary>
    public override void Unload()
    {
        GameLog.Output(Info.FileName);
        Priority = ScenarioFilePriority.DownloadOnly;
        IsLoadEnd = false;
        MorvekScenraAssetBundleLoader.GiveBack(loadRequest, ResourceBundleName);
        loadRequest = null;
    }
}
