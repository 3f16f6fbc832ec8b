/*
 * Shows the opening as a video or a still picture, or skips it, and then requests the lessons.
 * StartLoading picks the way from openingType and its source. The end of the video, the end of the
 * fade after a click, or the skip all lead to startTutotial, which requests the lessons and closes
 * the screen.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Instruction;

namespace Game.Screens;

/// <summary>Plays the opening to a new player and then begins their first lessons.</summary>
public sealed class OpeningScreen : ScreenBase
{
    [Fill]
    private OpeningType openingType;

    /// <summary>Shown where there is no video.</summary>
    [Fill]
    private SceneObject? splash;

    [Fill]
    private GameVideoManager videoManagerPrefab;

    /// <summary>For <see cref="OpeningType.VideoClipFromAssets"/>.</summary>
    [Fill]
    private string videoAssetName = "";

    /// <summary>For <see cref="OpeningType.VideoClip"/>.</summary>
    [Fill]
    private VideoClip? videoClip;

    /// <summary>For <see cref="OpeningType.StreamingAssets"/>.</summary>
    [Fill]
    private string videoFileName = "";

    /// <summary>
    /// Set first in StartLoading from what OpeningState passes, and kept because the lessons are
    /// requested only after the video or the fade.
    /// </summary>
    private int tutorialId;

    /// <summary>Where the opening comes from.</summary>
    public enum OpeningType
    {
        /// <summary>A still picture with a button.</summary>
        Splash = 0,

        /// <summary>A file that is delivered with the game.</summary>
        StreamingAssets = 1,

        VideoClip = 2,

        /// <summary>A bundle.</summary>
        VideoClipFromAssets = 3,

        Skipped = 4,
    }

    public override void StartLoading(ScreenData screenData)
    {
        tutorialId = screenData.GetValue<int>("tutorial_id");
        switch (openingType)
        {
            case OpeningType.StreamingAssets when videoFileName.Length > 0:
                PlayVideo(video => video.PlayVideoFromStreamingAssets(videoFileName));
                break;
            case OpeningType.VideoClip when videoClip is not null:
                PlayVideo(video => video.PlayVideo(videoClip));
                break;
            case OpeningType.VideoClipFromAssets when videoAssetName.Length > 0:
                PlayVideo(video => video.PlayExtractedVideo(videoAssetName));
                break;
            case OpeningType.Skipped:
                splash?.SetActive(false);
                startTutotial();
                break;
            // Splash comes here, and so does a video type without its source. With StreamingAssets
            // and an empty videoFileName, the guard above fails, an error is logged, and the
            // picture with its button takes the video's place.
            default:
                if (openingType != OpeningType.Splash)
                    GameLog.ErrorOutput(openingType == OpeningType.VideoClipFromAssets ? "No video asset name!" : "No video clip!");
                splash?.SetActive(true);
                FinishLoading();
                break;
        }
    }

    public void OnClickButton()
    {
        // The lessons begin when the fade has ended, not with the click.
        if (splash?.GetComponent<OpacityGroup>() is { } group)
            group.FadeTo(0, 0.5f).OnEnd(startTutotial);
    }

    /// <summary>
    /// The delegate is static and would keep calling a screen that was destroyed before its video
    /// ended. Removing a handler that is already gone does nothing.
    /// </summary>
    protected override void OnDestroyed() => GameVideoManager.Delegate_OnPlayFinished -= onPlayVideoFinished;

    private void PlayVideo(Action<GameVideoManager> play)
    {
        splash?.SetActive(false);
        // Added before the video plays, so that even an end that comes at once is heard.
        GameVideoManager.Delegate_OnPlayFinished += onPlayVideoFinished;
        var video = GameUtility.MakeClone(videoManagerPrefab, SceneObject.Parent?.Transform)!;
        video.RestartBgmEnabled(false);
        play(video);
    }

    private void onPlayVideoFinished()
    {
        // Taken off first, so that the end of a later video does not request these lessons again.
        GameVideoManager.Delegate_OnPlayFinished -= onPlayVideoFinished;
        startTutotial();
    }

    private void startTutotial()
    {
        InstructionManager.StartRequest(tutorialId, () => InstructionManager.Instance?.Setup(), true);
        ScreenManager.CloseScreen(this);
    }
}
