using Brannock.Utility;
using Engine;

/// <content>A phone opens no bundle inside the delivered program, so a video's bundle is copied out of it first. A desktop needs no copy.</content>
public static partial class GameVideoAssetLoader
{
    private const string _NEW_ASSET_NAME = "story_opening_video";

    private static Bundle? copiedBundle;

    public delegate void OnCopyCompleted();

    public static event OnCopyCompleted? Delegate_OnCopyCompleted;

    public static bool IsCopyDone { get; private set; }

    private static string CopiedPath => Path.Combine(Files.Persistent, _NEW_ASSET_NAME);

    /// <summary>Copies the bundle of the video that is asked for; each copy takes the place of the last.</summary>
    public static void CopyBundle()
    {
        GameLog.Output("CopyBundle Start");
        IsCopyDone = false;
        var name = VideoAssetBundleName();
        Background.Run(() => Copy(name), path =>
        {
            GameLog.Output("Copied Path = ({0})", [path]);
            IsCopyDone = true;
            Delegate_OnCopyCompleted?.Invoke();
        }, error => Log.Error($"ERROR : {error.Message}"));
    }

    /// <summary>Null when nothing was copied, or not this video.</summary>
    public static VideoClip? VideoClipFromCopy()
    {
        UnloadVideoAssetIfNeeded();
        try
        {
            copiedBundle = Bundle.FromFile(VideoAssetBundleName(), CopiedPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error("BUNDLE is NULL");
            return null;
        }

        return copiedBundle.Load<VideoClip>(VideoName);
    }

    private static string Copy(string name)
    {
        var path = CopiedPath;
        Files.Write(path, File.ReadAllBytes(FileUtils.CombinePathInside(Path.Combine(Files.Shipped, BUNDLE_SOURCE_NAME), name)));
        return path;
    }
}
