using System.Collections;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles.Utility;

public static class BundleUtils
{
    private const string VIDEO_TEMP_FOLDER_NAME = "kavro_video";

    /// <summary>Where bundles are when the server does not say it.</summary>
    public static string DefaultServerUrl { get; set; } = "http://127.0.0.1/";

    public static string GetSourceDataFolderPath() => FileUtils.CombinePath(Files.Persistent, Const.CACHE_FOLDER, Const.SOURCE_DATA_FOLDER);

    public static string GetTempDownloadFolderPath() => FileUtils.CombinePath(Files.Persistent, Const.CACHE_FOLDER, Const.TEMP_DOWNLOAD_FOLDER);

    public static string getTempVideoFolderPath() => FileUtils.CombinePath(Files.Cache, VIDEO_TEMP_FOLDER_NAME);

    public static void RemoveTempVideoFolder()
    {
        try
        {
            if (Directory.Exists(getTempVideoFolderPath()))
                Directory.Delete(getTempVideoFolderPath(), true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[BundleUtils]: エラー：臨時フォルダーを削除できませんでした：{error}");
        }
    }

    public static string GetBundleSourceNameOrRoot(string? sourceName) =>
        sourceName is null or "" or "Default" ? AssetBundles.Sources.RootSourceName : sourceName;

    /// <summary>Empty: a build for players has no such server.</summary>
    public static string GetDevelopmentServerUrl() => "";

    /// <summary>A task that puts a video into a file, for players that need one.</summary>
    /// <param name="bundleName">The bundle that holds it.</param>
    /// <param name="videoName">The asset's name.</param>
    /// <param name="onCompleteCallback">Gets the file's path once, or the empty text when there is none.</param>
    public static IEnumerator ExtractVideo(string bundleName, string videoName, Action<string>? onCompleteCallback)
    {
        var request = AssetBundles.RequestAsset<TextAsset>(bundleName, videoName, false);
        yield return request;
        if (request?.GetAsset<TextAsset>() is not { } video)
        {
            Log.Error($"[VideoExtractor]: エラー：　{request?.ErrorString}");
            onCompleteCallback?.Invoke("");
            yield break;
        }

        string? path = null;
        Background.Run(() => Write(video, videoName), written => path = written, error =>
        {
            Log.Error($"[VideoExtractor]: エラー：　{error}");
            path = "";
        });
        yield return Wait.Until(() => path is not null);
        AssetBundles.UnloadBundle(bundleName, true, true);
        onCompleteCallback?.Invoke(path!);
    }

    private static string Write(TextAsset video, string videoName)
    {
        if (videoName.AsSpan().ContainsAny('/', '\\'))
            throw new ArgumentException($"\"{videoName}\" is no name of a video.");
        var path = FileUtils.CombinePathInside(getTempVideoFolderPath(), videoName + ".mp4");
        Files.Write(path, video.Bytes);
        return path;
    }
}
