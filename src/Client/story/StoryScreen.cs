/*
 * Opens in one of three ways, depending on the StoryStateData it is given: a rebattle connects to
 * its battle at once, a won battle loads the board and then plays the scenes that follow, and
 * anything else just loads the board. The black cover hides the board during those scenes until
 * onScenarioFinished lifts it. The static _CurrentScreen lets the episode code reach the cover
 * without holding a reference to the screen.
 */
using Brannock.ScreenManagement;
using Brannock.Sound;
using Engine;
using Game.Const;
using Game.States;
using Game.Story;

/// <summary>The story's map and board. A battle leaves this screen; when the player comes back, it goes on with the episode.</summary>
public sealed class StoryScreen : ScreenBase
{
    private const float MusicSeconds = 1;

    /// <summary>
    /// Assigned in OnStarted and not reset afterwards, so readers check Exists() first.
    /// </summary>
    private static StoryScreen? _CurrentScreen;

    [Fill] private StoryChapter storyChapter;
    [Fill] private StoryExtra storyExtra;
    [Fill] private StoryHeader storyHeader;
    [Fill] private Transform headerRectTrans;
    [Fill] private SceneObject blackForeground;

    /// <summary>
    /// Keeps OnStarted from playing the story music over the scenes; onScenarioFinished starts it
    /// instead.
    /// </summary>
    private bool isPlayingScenra;

    /// <summary>Shows or hides the black cover of the story screen, if there is one.</summary>
    public static void SetForeground(bool isShown)
    {
        if (_CurrentScreen.Exists())
            _CurrentScreen.blackForeground.SetActive(isShown);
    }

    public static void PlayStoryBgm(bool isCrossFade)
    {
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Story, isCrossFade, MusicSeconds, true);
        SoundManager.Instance?.FadeInBGM(0, MusicSeconds);
    }

    public override void StartLoading(ScreenData screenData)
    {
        ShowMenuBars(false);
        var outcome = screenData.GetValue<StoryStateData>(StoryStateKey.StateData);
        // Also true when there is no outcome at all, so a plain visit, or a rebattle without a
        // positive id, loads the board.
        if (outcome is not { IsReBattle: true, BattleScenarioId: > 0 })
        {
            LoadBoard(outcome);
            return;
        }

        blackForeground.SetActive(true);
        // Giving up loads the board with no outcome, which also takes the cover away.
        BattleConnectManager.Solo.Connect(outcome.BattleScenarioId, onGivenUp: () => LoadBoard(null));
        FinishLoading();
    }

    /// <summary>An episode that has begun is left by its own ways.</summary>
    public void OnCloseButtonClicked()
    {
        if (!storyChapter.IsClosed && !blackForeground.ActiveSelf)
            ScreenManager.DisplayDialog(DialogConst.STORY_EXIT_DIALOG, ScreenData.Empty, ScreenOption.OnScreen);
    }

    public override void Android_OnEnterBackButton() => OnCloseButtonClicked();

    protected override void OnCreated() => SafeAreaLayout.SetTop(headerRectTrans, 0);

    protected override void OnStarted()
    {
        _CurrentScreen = this;
        if (!isPlayingScenra)
            PlayStoryBgm(true);
        FadeInDialog(null);
    }

    protected override void OnDestroyed()
    {
        ScenraStarter.Delegate_OnScenarioFinished -= onScenarioFinished;
        // The bars stay hidden if a newer story screen has already started; showing them would
        // undo what its StartLoading did.
        if (!_CurrentScreen.Exists())
            ShowMenuBars(true);
    }

    private static void ShowMenuBars(bool isShown)
    {
        ScreenManager.Main?.Header?.SceneObject.SetActive(isShown);
        ScreenManager.Main?.Footer?.SceneObject.SetActive(isShown);
    }

    /// <summary>The scenes after a won battle need no board, so they play even where it cannot be had.</summary>
    private void LoadBoard(StoryStateData? outcome)
    {
        // Set before the request, so that the board is not seen ahead of the scenes after a win.
        blackForeground.SetActive(outcome is { IsClear: true });
        var storyData = new StoryData(this);
        // GoOn ends both the success and the failure path, so loading finishes either way.
        // Chapters is filled before the success callback runs.
        storyData.API_PostMainIndex(() =>
        {
            storyChapter.SetReceivedChapterData(storyData.Chapters!);
            storyHeader.SetReceivedHeaderData(storyData.Series ?? []);
            storyExtra.SetExButton(storyData.Types);
            GoOn();
        }, GoOn);

        void GoOn()
        {
            if (outcome is { IsClear: true })
            {
                isPlayingScenra = true;
                // Added before playing starts, since a missed end would leave the cover up.
                ScenraStarter.Delegate_OnScenarioFinished += onScenarioFinished;
                StoryPlayEpisode.PlayScenarioAfterBattle(outcome.BattleStoryData);
            }

            FinishLoading();
        }
    }

    private void onScenarioFinished()
    {
        // The delegate is static and also fires for episodes started from the board, so this
        // handler must run only once.
        ScenraStarter.Delegate_OnScenarioFinished -= onScenarioFinished;
        blackForeground.SetActive(false);
        isPlayingScenra = false;
        PlayStoryBgm(false);
    }
}
