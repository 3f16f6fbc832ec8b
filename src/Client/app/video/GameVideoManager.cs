using System.Collections;
using Brannock.AssetBundles;
using Brannock.AssetBundles.Utility;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Engine;

/// <summary>
/// Plays one video over everything and takes the game's music down meanwhile. Make a copy of its template for each video, and start it once:
/// it removes itself when the video is over. What cannot be played counts as over too, so nobody waits in vain.
/// </summary>
public sealed class GameVideoManager : Component, IPointerDownHandler
{
    private const string VIDEO_FOLDER = "video";
    private const string BUNDLE_PREFIX = "vid_";
    private const float DefaultVolume = 0.6f;

    [Fill]
    private string videoAssetName = "";

    [Fill]
    private VideoPlayer videoPlayer;

    [Fill]
    private RawPicture videoDisplay;

    [Fill]
    private Graphic videoBackground;

    [Fill]
    private VideoClip? videoClip;

    /// <summary>How much louder or softer the video becomes with each frame of a fade.</summary>
    [Fill]
    private float fadingSpeed = 0.1f;

    [Fill]
    private SoundPlayer audioSource;

    /// <summary>Seconds in which the music goes and comes back.</summary>
    [Fill]
    private float gameBgmFadingDuration = 1;

    [Fill]
    private SkipType SkipButtonType;

    [Fill]
    private Button skipButton;

    [Fill]
    private GameTweenFading skipButtonFading;

    /// <summary>The most that a fade allows.</summary>
    private float loudest;

    private bool isRestartBgm = true;
    private bool isPaused;
    private bool isSkip;
    private bool isSkipEnabled;
    private Action? onPlayVideoCompleted;
    private Action? onPlayVideoFailed;

    public delegate void OnPlayFinished();

    public delegate void OnPrepareCompleted();

    public delegate void OnCompleteStart();

    /// <summary>A video is over and its player is gone. Like the other events, it tells of every video.</summary>
    public static event OnPlayFinished? Delegate_OnPlayFinished;

    public static event OnPrepareCompleted? Delegate_OnPrepareCompleted;

    /// <summary>A video covers all that lies behind it.</summary>
    public static event OnCompleteStart? Delegate_OnCompleteStart;

    /// <summary>What the skip button does.</summary>
    public enum SkipType
    {
        /// <summary>It ends the video.</summary>
        Forced = 0,

        /// <summary>It holds the video, and lets it go on.</summary>
        Paused = 1,
    }

    private GameTweenFading DisplayFading => videoDisplay.GetComponent<GameTweenFading>()!;

    private GameTweenFading BackgroundFading => videoBackground.GetComponent<GameTweenFading>()!;

    /// <summary>Whether the game's music comes back after the video.</summary>
    public void RestartBgmEnabled(bool value) => isRestartBgm = value;

    public void VideoLoopEnabled(bool value) => videoPlayer.Loop = value;

    /// <summary>Plays a file that is delivered with the game.</summary>
    public void PlayVideoFromStreamingAssets(string videoFileName) => PrepareFile(Path.Combine(Files.Shipped, VIDEO_FOLDER, videoFileName));

    public void PlayVideo(VideoClip? clip)
    {
        Log.Info($"Video Clip = ({clip?.Name})");
        if (clip is null)
            return;
        videoClip = clip;
        videoPlayer.File = null;
        videoPlayer.Clip = clip;
        Prepare();
    }

    /// <summary>Plays the video of a bundle of its own, or the one in the player's language if there is such a one.</summary>
    /// <param name="videoFileName">Its name; an extension does not count.</param>
    /// <param name="completed">Called when the video is over.</param>
    /// <param name="failed">Called in its place when there is no such video; without it, <paramref name="completed"/> is.</param>
    public void PlayVideo(string videoFileName, Action? completed, Action? failed)
    {
        onPlayVideoCompleted = completed;
        onPlayVideoFailed = failed ?? completed;
        PlayExtractedVideo(videoFileName);
    }

    /// <inheritdoc cref="PlayVideo(string, Action, Action)"/>
    public void PlayExtractedVideo(string videoFileName)
    {
        var name = Path.GetFileNameWithoutExtension(videoFileName);
        var translated = $"{name}_{Localization.CurrentLanguageCode}";
        if (AssetBundles.Sources.BundleExists((BUNDLE_PREFIX + translated).ToLowerInvariant()))
            name = translated;
        GameVideoAssetLoader.SetVideoName(videoAssetName);
        StartTask(BundleUtils.ExtractVideo(BUNDLE_PREFIX + name, name, path =>
        {
            if (path.Length > 0)
                PrepareFile(path);
            else
                GiveUp();
        }));
    }

    /// <summary>Plays a clip from the bundles that hold nothing but videos.</summary>
    public void PlayVideoAsset(string videoAssetName)
    {
        GameVideoAssetLoader.SetVideoName(videoAssetName);
        StartTask(LoadAndPlay());

        IEnumerator LoadAndPlay()
        {
            var request = GameVideoAssetLoader.RequestClip();
            yield return request;
            if (request?.GetAsset<VideoClip>() is { } clip)
                PlayVideo(clip);
            else
                GiveUp();
        }
    }

    public void PointerDown(PointerEvent pointer)
    {
        Stage.Current.Service<PointerSystem>().Settle();
        ToggleSkip();
    }

    public void OnClickSkipButton()
    {
        if (!isSkipEnabled)
            return;
        ResetSkipButton(isActive: SkipButtonType == SkipType.Paused);
        if (SkipButtonType == SkipType.Forced)
        {
            isSkip = true;
            return;
        }

        isPaused = !isPaused;
        if (isPaused)
            videoPlayer.Pause();
        else
            videoPlayer.Play();
    }

    protected override void OnCreated() => Stage.Current.Service<ScreenKeys>().Cover = this;

    protected override void OnStarted()
    {
        DisplayFading.Hide();
        ResetSkipButton(isActive: false);
    }

    protected override void OnUpdated()
    {
        // A video is as loud as the music that it takes down, also when that is changed meanwhile.
        audioSource.Volume = Math.Min(loudest, MusicVolume);
        audioSource.Mute = SoundManager.Instance is { isMute: true };
        if (Stage.Current.Service<Keyboard>().WasPressed(Key.Escape))
            AnswerEscape();
    }

    private static float MusicVolume => SoundManager.Instance?.BGMVolume ?? DefaultVolume;

    /// <summary>Escape first shows the skip button, as a touch does, and then presses it.</summary>
    private void AnswerEscape()
    {
        if (isSkipEnabled)
            OnClickSkipButton();
        else
            ToggleSkip();
    }

    /// <summary>Shows the skip button while the video plays, or hides it again.</summary>
    private void ToggleSkip()
    {
        if (!skipButton.SceneObject.IsActive || !skipButton.Enabled)
            return;
        if (isSkipEnabled)
            skipButtonFading.FadeOut();
        else
            skipButtonFading.FadeInFromNow();
        EnableSkip(!isSkipEnabled);
    }

    private void PrepareFile(string path)
    {
        videoPlayer.Clip = null;
        videoPlayer.File = path;
        Prepare();
    }

    private void Prepare()
    {
        GameLog.Output("Preparing Video : Start");
        videoPlayer.Sound = audioSource;
        videoPlayer.Prepared.Add(OnPrepared);
        videoPlayer.Failed.Add(GiveUp);
        videoPlayer.Prepare();
    }

    private void OnPrepared()
    {
        GameLog.Output("Preparing Video : End");
        Delegate_OnPrepareCompleted?.Invoke();
        videoPlayer.Prepared.Remove(OnPrepared);

        // A video that breaks off later ends like any other, or the music would not come back.
        videoPlayer.Failed.Remove(GiveUp);
        if (videoPlayer.IsPrepared)
            StartTask(PlayToTheEnd());
    }

    private IEnumerator PlayToTheEnd()
    {
        yield return Open();
        yield return PlayPictures();
        yield return Close();
        Finish();
    }

    private IEnumerator Open()
    {
        var isOpen = false;
        videoDisplay.Texture = videoPlayer.Texture;
        if (SoundManager.Instance is { } sounds)
        {
            GameLog.Output("Stop Game BGM Volume : [{0}]", [sounds.BGMVolume]);
            sounds.FadeOutBGM(0, gameBgmFadingDuration);
        }

        StartTask(FadeVolumeIn());
        BackgroundFading.FadeIn(() =>
        {
            DisplayFading.FadeIn();
            isOpen = true;
            Delegate_OnCompleteStart?.Invoke();
        });
        yield return Wait.Until(() => isOpen);
    }

    private IEnumerator PlayPictures()
    {
        GameLog.Output("Playing Audio.");
        videoPlayer.Play();
        ResetSkipButton(isActive: true);
        GameLog.Output("Playing Video : Start");
        yield return Wait.While(() => (videoPlayer.IsPlaying || isPaused) && !isSkip);
        if (isSkip)
            GameLog.Output("The video was skipped!");
        GameLog.Output("Playing Video : End");
    }

    private IEnumerator Close()
    {
        var isClosed = false;
        StartTask(FadeVolumeOut());
        DisplayFading.FadeOut(() => BackgroundFading.FadeOut(() =>
        {
            if (isRestartBgm && SoundManager.Instance is { } sounds)
            {
                GameLog.Output("Restart Game BGM.");
                sounds.FadeInBGM(0, gameBgmFadingDuration);
            }

            isClosed = true;
        }));
        yield return Wait.Until(() => isClosed);
    }

    private void Finish()
    {
        Remove();
        Delegate_OnPlayFinished?.Invoke();
        onPlayVideoCompleted?.Invoke();
    }

    /// <summary>Whoever waits for a video that cannot be played goes on as after its end.</summary>
    private void GiveUp()
    {
        if (onPlayVideoFailed is null)
        {
            Finish();
            return;
        }

        Remove();
        onPlayVideoFailed();
    }

    private void Remove()
    {
        GameLog.Output("DELETED!");
        GameVideoAssetLoader.UnloadVideoAssetIfNeeded();
        Stage.Current.Service<PointerSystem>().Leave(SceneObject);
        SceneObject.Destroy();
    }

    private IEnumerator FadeVolumeIn()
    {
        GameLog.Output("Game BGM Volume : [{0}]", [MusicVolume]);
        for (loudest = 0; loudest < 1; loudest += fadingSpeed)
            yield return null;
    }

    private IEnumerator FadeVolumeOut()
    {
        for (loudest = audioSource.Volume; loudest > 0; loudest -= fadingSpeed)
            yield return null;
    }

    /// <summary>Hides the button until the next touch of the picture.</summary>
    private void ResetSkipButton(bool isActive)
    {
        skipButton.SceneObject.SetActive(isActive);
        skipButtonFading.Hide();
        EnableSkip(false);
    }

    /// <summary>A hidden button lets touches through to the picture.</summary>
    private void EnableSkip(bool value)
    {
        isSkipEnabled = value;
        skipButton.GetComponent<OpacityGroup>()!.TakesTouches = value;
    }
}
