/*
 * Fills itself in StartLoading from the StoryEpisodeStateData that StoryEpisodeButton puts into
 * the screen data, then reports that loading is finished. The episode is kept in a field, because
 * both buttons later lead to StartEpisode, which works from it. That method queues the episode on
 * StoryPlayEpisode, raises the static event, and closes this dialog and then the extra story's
 * list if one exists.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.UI;
using Engine;
using Game.Story;

/// <summary>Tells of an episode and starts it; once it is cleared, also its scenarios alone.</summary>
public sealed class StoryEpisodeDialog : ScreenBase
{
    /// <summary>So many lines and rewards fit without scrolling.</summary>
    private const int _MIN_DESCRIPTION = 3, FittingRewards = 2;

    [Fill] private Transform mainRectTrans;
    [Fill] private Label title, conditionText;
    [Fill] private ButtonBase episodeButton, scenarioButton;
    [Fill] private StoryEpisodeDescriptionItem descriptionItem;
    [Fill] private RewardItem rewardItem;
    [Fill] private Transform descriptionParent, rewardParent;
    [Fill] private ScrollView descriptionScrollRect, rewardScrollRect;
    [Fill] private SceneObject rewardNothing;

    private StoryIndexData.Episode episode = new();

    public delegate void OnStartEpisode(int episodeId, bool isOnlyScenra, bool doPlayVideo);

    /// <summary>An episode has been queued on the scenario player and is to be played.</summary>
    public static event OnStartEpisode? Delegate_OnStartEpisode;

    public override void StartLoading(ScreenData screenData)
    {
        // Without state data the dialog still finishes loading, but keeps the blank episode and
        // fills in no texts or rewards.
        if (screenData.GetValue<StoryEpisodeStateData>(StoryEpisodeStateKey.StateData) is { } state)
        {
            episode = state.Episode;
            mainRectTrans.AnchoredPosition = mainRectTrans.AnchoredPosition with { Y = state.PosY };
            ShowTexts();
            ShowRewards();
            scenarioButton.SetActive(episode.Status == StoryStatus.Cleared);
        }

        FinishLoading();
    }

    public void OnClickEpisodeButton() => StartEpisode(false);

    public void OnClickScenarioButton() => StartEpisode(true);

    private void ShowTexts()
    {
        // Needs both names; if either is null the label keeps the text it had.
        if (episode is { SeriesName: { } series, EpisodeName: { } name })
            title.Text = $"{series} {name}";
        conditionText.Text = episode.winningCondition ?? "";
        var lines = (episode.Description ?? "").Split('\n');
        // Short texts are padded with empty items: two lines make three items, the last one blank,
        // while five lines make five and turn scrolling on.
        for (var i = 0; i < Math.Max(lines.Length, _MIN_DESCRIPTION); i++)
            GameUtility.MakeClone(descriptionItem, descriptionParent)!.SetText(lines.ElementAtOrDefault(i) ?? "");
        descriptionScrollRect.Enabled = lines.Length > _MIN_DESCRIPTION;
    }

    private void ShowRewards()
    {
        // Null entries are dropped before counting, so a list with nothing but nulls shows the
        // same notice as a missing one.
        var rewards = episode.Rewards?.OfType<StoryIndexData.Reward>().ToList() ?? [];
        foreach (var reward in rewards)
        {
            var cell = GameUtility.MakeClone(rewardItem, rewardParent)!;
            cell.SetItemData(reward, false);
            cell.SetClearStamp(episode.Status == StoryStatus.Cleared);
        }

        rewardScrollRect.Enabled = rewards.Count > FittingRewards;
        rewardNothing.SetActive(rewards.Count == 0);
    }

    private void StartEpisode(bool isOnlyScenra)
    {
        // Both buttons are disabled first, so that another click cannot queue the episode again
        // while the dialog closes.
        episodeButton.ToggleInteractable(false);
        scenarioButton.ToggleInteractable(false);
        // Must come before the event, whose listeners are told that the episode is already queued.
        StoryPlayEpisode.Queue(episode, isOnlyScenra);
        Delegate_OnStartEpisode?.Invoke(episode.EpisodeId, isOnlyScenra, episode.MoviePlay == StoryMovidePlay.Play);
        SetPopupType(PopupType.Fade);
        CloseScreen();
        StoryExtraEpisodeDialog.CloseDialogIfNeeded();
    }

    /// <param name="episode">What the dialog tells of.</param>
    /// <param name="posY">How far above the screen's middle it stands.</param>
    public sealed class StoryEpisodeStateData(StoryIndexData.Episode episode, float posY) : StateData
    {
        /// <summary>
        /// Returns the object it was given, so the dialog reads the very episode that the button
        /// holds.
        /// </summary>
        public StoryIndexData.Episode Episode => episode;

        public float PosY => posY;

        public ScreenData ScreenData() => Brannock.ScreenManagement.ScreenData.Of((StoryEpisodeStateKey.StateData, this));
    }

    public static class StoryEpisodeStateKey
    {
        public const string StateData = "StateData";
    }
}
