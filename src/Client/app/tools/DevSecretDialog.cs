/*
 * Gives developers buttons for scenarios, videos, profiles, test rooms and cached data.
 * StartLoading creates the scenario instance before the dialog counts as loaded, and OnDestroyed
 * ends it. In between, OnStarted hides the home background and ties the tutorial toggle to the
 * player's settings; OnDestroyed shows the background again.
 */
using Brannock.Network;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;

/// <summary>What developers do while they test.</summary>
public sealed class DevSecretDialog : ScreenBase
{
    [Fill]
    private Toggle finishTutorialToggle;

    [Fill]
    private GameVideoManager videoManagerPrefab;

    /// <summary>A file that is delivered with the game.</summary>
    [Fill]
    private string openingVideoFileName = "";

    [Fill]
    private InputField profileOpenId;

    /// <summary>The view behind the menu, where the dialog has hidden it.</summary>
    private SceneObject? homeBackground;

    public override void StartLoading(ScreenData screenData)
    {
        // Must come before FinishLoading, since the scenario buttons do nothing while there is no
        // instance.
        MorvekScenra.CreateInstanceIfNeeded();
        FinishLoading();
    }

    public void OnClickScenraButton(string label) => MorvekScenra.Instance?.Starter.PlayScenario(label);

    public void OnClickScenra() => MorvekScenra.Instance?.Starter.PlayTesingScenario();

    public void OnClickPlayVideo(string name) => MakeVideo().PlayExtractedVideo(name);

    public void OnClickPlayOpeningVideo() => MakeVideo().PlayVideoFromStreamingAssets(openingVideoFileName);

    /// <summary>Ends the battle that the server still knows of the player.</summary>
    public void OnClickRoomDestroy() => NetworkManager.HttpGet($"room/destroy?open_id={GameDatabase.Player.OpenID}");

    public void OnClickCacheDelete() => CacheUtils.DeleteAll();

    public void OnClickCopyOpenId() => Clipboard.Text = GameDatabase.Player.OpenID;

    public void OnClickProfile()
    {
        if (profileOpenId.Text.Length == 0)
            return;
        var data = new ScreenData();
        data.SetValue("OpenID", profileOpenId.Text);
        ScreenManager.Main?.DisplayDialog("Profile", data, ScreenOption.OnScreen);
    }

    public void OnClickRooms() => OpenRooms(isManual: false);

    public void OnClickManualRooms() => OpenRooms(isManual: true);

    protected override void OnStarted()
    {
        // Only a background that was active is remembered, so one that was already hidden stays
        // hidden when the dialog goes.
        if (Stage.Current.Find("HomeBackground") is { IsActive: true } background)
        {
            homeBackground = background;
            background.SetActive(false);
        }

        // The stored value is set before the new handler is added, so filling the toggle does not
        // make that handler write to the settings.
        finishTutorialToggle.IsOn = GameDatabase.PlayerSettings.FinishTutorial;
        finishTutorialToggle.Changed.Clear();
        finishTutorialToggle.Changed.Add(isFinished => GameDatabase.PlayerSettings.FinishTutorial = isFinished);
    }

    protected override void OnDestroyed()
    {
        // The background may have been destroyed before this dialog, for instance when the screen
        // changes.
        if (homeBackground.Exists())
            homeBackground.SetActive(true);
        MorvekScenra.KillInstanceIfThereIs();
    }

    /// <summary>
    /// The screen change is handed to CloseScreen as a callback rather than called beside it, which
    /// leaves its timing to the closing.
    /// </summary>
    private void OpenRooms(bool isManual) =>
        CloseScreen(() => ScreenManager.Main?.ChangeScreen("RoomCreateJoinScreen", ScreenData.Of((RoomTestKeys.IsManual, isManual)), ScreenOption.None));

    private GameVideoManager MakeVideo()
    {
        // Each video needs a fresh copy, because a GameVideoManager destroys its own object when
        // its video is over.
        var video = GameUtility.MakeClone(videoManagerPrefab, SceneObject.Parent?.Transform)!;
        video.RestartBgmEnabled(true);
        return video;
    }
}
