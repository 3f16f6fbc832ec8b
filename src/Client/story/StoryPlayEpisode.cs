/*
 * Runs an episode in two stages, an optional video and then the queue of the shared scenario
 * player, and finally calls OnEpisodeEnded. The static methods fill that queue; playEpisode only
 * plays what is in it, so queueing comes first. The stages are linked by static delegates, so each
 * handler is taken off when its stage ends or this component is destroyed.
 */
using Engine;
using Game.Story;
using Requests;

/// <summary>Plays an episode: its video, and then what is queued on the scenario player.</summary>
public abstract class StoryPlayEpisode : Component
{
    private const string _VIDEO_ASSET_NAME = "MorvekStoryEpisode{0}";

    [Fill] private GameVideoManager videoManagerPrefab;

    private bool isAfterVideo;

    private static ScenraStarter Starter => MorvekScenra.Instance!.Starter;

    /// <summary>Queues an episode in place of whatever was left: its first scenario and its battles, or else all its scenarios.</summary>
    public static void Queue(StoryIndexData.Episode episode, bool isOnlyScenra)
    {
        var entries = episode.Adv ?? [];
        Starter.ClearQueues();
        // Taking entries.Length sets no real limit. Scenario A, battle 7, scenario B queues A and
        // then 7, or A and B if only scenarios are wanted.
        Queue(entries.Where(entry => entry.Type == StoryAdvType.Scenra).Take(isOnlyScenra ? entries.Length : 1));
        if (!isOnlyScenra)
            Queue(entries.Where(entry => entry is { Type: StoryAdvType.Battle, BattleScenarioId: > 0 }));
    }

    /// <summary>Plays all scenarios that follow the episode's first battle. Its further battles are still queued.</summary>
    public static void PlayScenarioAfterBattle(BattleProfileData.BattleStoryData? story)
    {
        // For scenario A, battle 7, scenario B, battle 8, this adds only B. The queue is not
        // cleared first, so battles queued earlier remain.
        foreach (var entry in story?.Advs?.SkipWhile(entry => entry.Type != StoryAdvType.Battle).Where(entry => entry.Type == StoryAdvType.Scenra) ?? [])
            Starter.AddScenarioQueue(entry.Sheet, entry.Label);
        Starter.PlayWhatIsQueued();
    }

    public static void PlayScenarioAfterBattle(int battleScenarioId, StoryData storyData)
    {
        // Unlike the other overload, this queues later battles too, and starts after the given
        // battle, not the first. An unknown battle adds nothing.
        Queue(storyData.AdvAfterBattle(battleScenarioId) ?? []);
        Starter.PlayWhatIsQueued();
    }

    protected void playEpisode(int episodeId, bool doPlayVideo)
    {
        isAfterVideo = doPlayVideo;
        if (doPlayVideo)
            playVideoAsset(episodeId);
        else
            playScenra();
    }

    /// <summary>The episode is over without having left the screen for a battle.</summary>
    protected abstract void OnEpisodeEnded();

    /// <summary>
    /// Can run at any stage, since removing a handler that was not added does nothing. Left in
    /// place, the static delegates would go on calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed()
    {
        StopFollowingVideo();
        ScenraStarter.Delegate_OnScenarioFinished -= onCompletePlayScenra;
    }

    private static void Queue(IEnumerable<StoryIndexData.Adv> entries)
    {
        foreach (var entry in entries)
        {
            // A battle without an id is passed over.
            if (entry.Type == StoryAdvType.Scenra)
                Starter.AddScenarioQueue(entry.Sheet, entry.Label);
            else if (entry is { Type: StoryAdvType.Battle, BattleScenarioId: { } battle })
                Starter.AddBattleQueue(battle);
        }
    }

    private static void CoverScreen() => StoryScreen.SetForeground(true);

    private void playVideoAsset(int episodeId)
    {
        // Both handlers are added before the video is made, so that neither its start nor its end
        // is missed.
        GameVideoManager.Delegate_OnCompleteStart += CoverScreen;
        GameVideoManager.Delegate_OnPlayFinished += playScenra;
        var video = GameUtility.MakeClone(videoManagerPrefab, SceneObject.Parent!.Transform)!;
        video.RestartBgmEnabled(false);
        video.PlayExtractedVideo(Localization.Fill(_VIDEO_ASSET_NAME, episodeId));
    }

    private void StopFollowingVideo()
    {
        GameVideoManager.Delegate_OnCompleteStart -= CoverScreen;
        GameVideoManager.Delegate_OnPlayFinished -= playScenra;
    }

    private void playScenra()
    {
        // This method is itself the handler for the video's end, so it must come off here or a
        // later video would call it again.
        StopFollowingVideo();
        ScenraStarter.Delegate_OnScenarioFinished += onCompletePlayScenra;
        Starter.PlayWhatIsQueued(isAfterVideo);
    }

    private void onCompletePlayScenra()
    {
        ScenraStarter.Delegate_OnScenarioFinished -= onCompletePlayScenra;
        StoryScreen.SetForeground(false);
        if (isAfterVideo)
            StoryScreen.PlayStoryBgm(false);
        OnEpisodeEnded();
    }
}
