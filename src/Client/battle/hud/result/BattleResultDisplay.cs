/*
 * Leads a player from the end of a battle to the next screen. InitData must run before onStart,
 * since it fills the result and hasRanking, by which pages and buttons are chosen. Present plays
 * the splash and starts the count of the experience; OnExpFinished either ends there or offers the
 * tap to ShowRanking, and OnRankingFinished ends the second page. Both counts report through
 * static events, subscribed just before a count and dropped when it ends or the display is
 * destroyed. The footer is locked while they run, until Finish opens it.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.States;
using Requests;
using Requests.Http;

namespace Game.Battle;

/// <summary>
/// The end of a battle: a splash, the page of experience and rewards, after a rated battle the page of the ranking, and then the ways on.
/// A spectator sees the splash alone.
/// </summary>
public sealed class BattleResultDisplay : UIBase
{
    private const int Achieved = 1;

    /// <summary>In which the music rises.</summary>
    private const float MusicSeconds = 3;

    [Fill] private BattleResultSplash winSplash, loseSplash, drawSplash;
    [Fill] private SceneObject mainBody;
    [Fill] private BattleExpResult expResult;
    [Fill] private BattleRankingResult rankingResult;
    [Fill] private ButtonBase homeButton, retryButton, nextButton, friendButton, toRanking;
    [Fill] private OpacityGroup footerCanvasGroup;
    [Fill] private CanvasGroupFading missionNotificatioins;

    /// <summary>They show the last line of the log, which says why the battle has ended.</summary>
    [Fill] private List<BattleLogObject> reasons = [];

    /// <summary>What the button home looks like beside one that goes on.</summary>
    [Fill] private Sprite homeBesideNext;

    /// <summary>Invites the tap that leads to the ranking.</summary>
    [Fill] private SceneObject touchAnimation;

    private BattleResultData result = new();
    private int scenarioId;
    private bool hasRanking;
    private Action? splashClickCallback;

    private static BattleManager Battle => BattleManager.Instance!;

    /// <summary>
    /// Without toRanking, because EnableButtons locks these during the count, and the tap to the
    /// ranking has to work while they are still locked.
    /// </summary>
    private ButtonBase[] FooterButtons => [homeButton, nextButton, retryButton, friendButton];

    /// <summary>The solo battle that a retry fights again.</summary>
    public void SetScenarioId(int scenarioId) => this.scenarioId = scenarioId;

    /// <summary>What a spectator's tap on the splash does.</summary>
    public void SetSplashStopClickCallback(Action callback) => splashClickCallback = callback;

    /// <summary>Takes the player's own result out of all, also into their record. The rest follows when the display is shown.</summary>
    public void InitData(Dictionary<string, BattleResultData?>? results)
    {
        BattleGesture.Instance?.Inactive();
        // A missing map or a missing key leaves an empty result, so that the later steps need no
        // check for null.
        result = results?.GetValueOrDefault(Battle.Players.Self.Key) ?? new BattleResultData();
        if (Battle.BattleLog.LogList is [.., var reason])
            reasons.ForEach(line => line.Initialized(reason));
        if (Battle.Watching.IsWatching)
        {
            // A spectator has no gains of their own: only the outcome is kept, the pages get no
            // data, hasRanking is not set and nothing goes into the record.
            result = new BattleResultData { Result = result.Result };
            if (Battle.Watching.IsLive)
                ProclaimWinner();
            return;
        }

        expResult.SetData(result.Result, result.Level, result.Experience);
        hasRanking = BattleConnectManager.BattleType == BattleType.VersusRate && result.Ranking is not null;
        if (hasRanking)
            rankingResult.SetData(result.Result, result.Ranking);
        BattleResultRecord.Save(result, GameDatabase.Player);
    }

    public void OnClickMissionNotifications() => missionNotificatioins.StartFadeOut(() => missionNotificatioins.SceneObject.SetActive(false));

    /// <summary>
    /// The first arm that fits wins, so the order matters: a draw is decided before any mode but
    /// None, and offers Home and Retry even in a story or a tutorial. A won story gives Next alone,
    /// while a lost one has no arm of its own and falls to the last, Home and Retry.
    /// </summary>
    internal static ResultButtons ButtonsFor(BattleType type, BattleResultType outcome) => (type, outcome) switch
    {
        (BattleType.None, _) => ResultButtons.None,
        (_, BattleResultType.None) => ResultButtons.Home,
        (_, BattleResultType.Draw) => ResultButtons.Home | ResultButtons.Retry,
        (BattleType.Story, BattleResultType.Win) => ResultButtons.Next,
        (BattleType.Practice or BattleType.Checkrunar, BattleResultType.Win) => ResultButtons.Home | ResultButtons.Next,
        (BattleType.Tutorial, _) => ResultButtons.Home,
        (BattleType.VersusPrivate, _) => ResultButtons.Home | ResultButtons.Follow,
        (BattleType.VersusFree or BattleType.VersusRate, _) => ResultButtons.Home | ResultButtons.Retry | ResultButtons.Follow,
        _ => ResultButtons.Home | ResultButtons.Retry,
    };

    protected override void onStart()
    {
        var isStory = BattleConnectManager.BattleType == BattleType.Story;
        if (isStory)
            homeButton.SetText(Localization.Get("Single/Single29"));
        // In a story both this button and the next one lead back to the story, and not to the home
        // menu.
        homeButton.SetClickCallback(isStory ? BackToStory : () => BattleManager.Leave(ScreenConst.HOME, StateConst.MENU_STATE));
        nextButton.SetClickCallback(isStory ? BackToStory : () => BackToMode(0));
        retryButton.SetClickCallback(Retry);
        friendButton.SetSwitchCallback(Follow);
        toRanking.SetClickCallback(ShowRanking);
        // With a ranking to come the footer starts empty and ShowRanking fills it, so that the way
        // on leads through that page.
        ShowButtons(hasRanking ? ResultButtons.None : ButtonsFor(BattleConnectManager.BattleType, result.Result));
        StartTask(Present());
    }

    /// <summary>Enter goes on: to what comes next, or by the only way there is.</summary>
    protected override void onUpdate()
    {
        if (ScreenKeys.WasEnterPressedBelowDialogs())
            (nextButton.SceneObject.IsActive ? nextButton : ButtonBase.FindOnly([toRanking, .. FooterButtons]))?.Press();
    }

    protected override void OnDestroyed()
    {
        // The events are static and would go on holding and calling a destroyed display. Removing
        // a handler that is not there does nothing, so it does not matter how far the display has
        // come.
        BattleExpResult.Delegate_OnFinishedExpProgress -= OnExpFinished;
        BattleRankingResult.Delegate_OnFinishAllProgresses -= OnRankingFinished;
    }

    /// <summary>Whoever wins a battle of others, its spectators see a victory.</summary>
    private void ProclaimWinner()
    {
        if (result.Result is not (BattleResultType.Win or BattleResultType.Lose))
            return;
        // The outcome is told from the side of Self, so a Lose names the opponent. It is turned
        // into a Win below, and the splash, the jingle and the buttons all follow that.
        var winner = result.Result == BattleResultType.Win ? Battle.Players.Self : Battle.Players.Opponent;
        winSplash.SetWords(Localization.Format("Battle/wins", winner.Name));
        result.Result = BattleResultType.Win;
    }

    private IEnumerator Present()
    {
        var splash = result.Result switch
        {
            BattleResultType.Win => winSplash,
            BattleResultType.Lose => loseSplash,
            BattleResultType.Draw => drawSplash,
            _ => null,
        };
        // The jingle has to start before the music task, which waits only as long as a jingle is
        // playing.
        playResultJingle();
        StartTask(PlayMusicAfterJingle());
        // Holds the page back until the splash has gone. An outcome without a splash yields null
        // here, and the page opens without one.
        yield return splash?.Play(splashClickCallback);

        // The lessons go on by themselves.
        if (BattleConnectManager.BattleType == BattleType.Tutorial)
            yield break;
        mainBody.SetActive(true);
        expResult.SetRewards(result.Rewards);
        // Without experience no count is started that could report its end, so the handler for it
        // is called directly.
        if (!expResult.HasExp)
        {
            OnExpFinished();
            yield break;
        }

        BattleExpResult.Delegate_OnFinishedExpProgress += OnExpFinished;
        EnableButtons(false);
        expResult.ShowProgressing();
    }

    private void playResultJingle()
    {
        if (result.Result == BattleResultType.Win)
            SoundUtils.PlayJingle.BattleWin();
        else if (result.Result == BattleResultType.Lose)
            SoundUtils.PlayJingle.BattleLose();
        else if (result.Result == BattleResultType.Draw)
            SoundUtils.PlayJingle.BattleDraw();
    }

    /// <summary>The music that goes on at home: the player may stay with the result for as long as they like.</summary>
    private static IEnumerator PlayMusicAfterJingle()
    {
        yield return Wait.While(() => SoundManager.Instance is { IsPlayingJingle: true });
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Home, true, MusicSeconds, true);
    }

    private void OnExpFinished()
    {
        // Present may also call this directly, with nothing subscribed; the removal is harmless
        // then. With a ranking the footer is not opened yet, and the player has to tap on.
        BattleExpResult.Delegate_OnFinishedExpProgress -= OnExpFinished;
        touchAnimation.SetActive(hasRanking);
        toRanking.Show(hasRanking);
        if (!hasRanking)
            Finish();
    }

    private void ShowRanking()
    {
        touchAnimation.SetActive(false);
        toRanking.Hide(true);
        expResult.SceneObject.SetActive(false);
        rankingResult.SceneObject.SetActive(true);
        BattleRankingResult.Delegate_OnFinishAllProgresses += OnRankingFinished;
        EnableButtons(false);
        // The buttons appear now but stay locked until the ranking has been counted.
        ShowButtons(ButtonsFor(BattleConnectManager.BattleType, result.Result));
        rankingResult.ShowProgressing();
    }

    private void OnRankingFinished()
    {
        BattleRankingResult.Delegate_OnFinishAllProgresses -= OnRankingFinished;
        Finish();
    }

    private void Finish()
    {
        // A result without a mission gives null here, which hides the notice.
        missionNotificatioins.SceneObject.SetActive(result.Mission?.Achievement == Achieved);
        EnableButtons(true);
    }

    private void ShowButtons(ResultButtons buttons)
    {
        homeButton.Show(buttons.HasFlag(ResultButtons.Home));
        retryButton.Show(buttons.HasFlag(ResultButtons.Retry));
        nextButton.Show(buttons.HasFlag(ResultButtons.Next));
        if (buttons.HasFlag(ResultButtons.Next))
            homeButton.SetSprite(homeBesideNext, null);
        // Only a person whom the player does not follow yet can be followed. Without an opponent
        // or a profile the pattern fails, and the button stays hidden.
        friendButton.Show(buttons.HasFlag(ResultButtons.Follow) && Battle.Players.Opponent is { IsNpc: false, Profile.FollowStatus: FollowStatus.NoFollow });
    }

    private void EnableButtons(bool isEnabled)
    {
        foreach (var button in FooterButtons)
            button.ToggleInteractable(isEnabled);
        footerCanvasGroup.TakesTouches = isEnabled;
    }

    private void BackToStory() => Battle.BackToStory(scenarioId, result.Story?.Clear == ClearFlag.Cleared, result.Story?.FirstClear == FirstClearFlag.FirstTime);

    private void Retry()
    {
        // A story is fought again through IllBeBack, since BackToMode sets no flag for a story.
        if (BattleConnectManager.BattleType == BattleType.Story)
            BattleManager.IllBeBack(scenarioId);
        else
            BackToMode(scenarioId);
    }

    /// <summary>Opens the mode again that was played: with the solo battle to fight again, or without one the list of lessons or puzzles.</summary>
    private static void BackToMode(int battleScenarioId)
    {
        var type = BattleConnectManager.BattleType;
        var menu = new MenuStateData(ScreenConst.HOME)
        {
            isBootSoloPractice = type == BattleType.Practice,
            isBootSoloCheckrune = type == BattleType.Checkrunar,
            isBootSoloNpc = type == BattleType.Free,
            isBootVersusPrivate = type == BattleType.VersusPrivate,
            isBootVersusFree = type == BattleType.VersusFree,
            isBootVersusRate = type == BattleType.VersusRate,
        };
        // Next passes 0 and a retry the id of its battle; a versus mode is opened again without
        // either.
        if (menu.IsBootSolo)
            menu.battleScenarioId = battleScenarioId;
        if (menu.IsBootSolo || menu.IsBootVersus)
            BattleManager.BackToHome(menu);
    }

    private void Follow() => new ApiCall(GameUrlBuilder.Follow.FollowReqest(Battle.Players.Opponent.PlayerOpenId)) { Owner = this, IsMasked = true }
        .Send<FollowRequestReciveData>(answer => friendButton.Hide(answer.Success));
}
