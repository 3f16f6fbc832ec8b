using System.Numerics;
using Engine;
using Game.Story;

/// <summary>The world, with a flag for each episode that is not locked. It turns to the one that is chosen on the board.</summary>
public sealed class StoryMap : Component
{
    private const float PanSeconds = 0.8f;

    private readonly Dictionary<int, StoryEpisodeFlag> episodeFlags = [];

    [Fill] private bool isPointingFlag = true;

    /// <summary>What moves, the picture on it, and the view of both.</summary>
    [Fill] private Transform contentRectTrans, worldRectTrans, mapRectTrans;

    [Fill] private StoryEpisodeFlag baseEpisodeFlag;

    /// <summary>Where in the view the chosen flag is brought.</summary>
    [Fill] private Transform showingPoint;

    private StoryEpisodeFlag? currentFlag;

    public void SetFlag(StoryIndexData.Episode episode)
    {
        if (episode.Status == StoryStatus.Locked)
            return;
        var flag = GameUtility.MakeClone(baseEpisodeFlag, baseEpisodeFlag.SceneObject.Parent!.Transform)!;
        (flag.EpisodeId, flag.Position, flag.Status) = (episode.EpisodeId, episode.FlagPosition(), episode.Status);
        if (episodeFlags.TryAdd(episode.EpisodeId, flag))
            GameLog.Output("Added episodes ID = " + episode.EpisodeId);
    }

    protected override void OnStarted() => StoryEpisodeButton.Delegate_OnClickEpisodeButton += showFlag;

    protected override void OnDestroyed() => StoryEpisodeButton.Delegate_OnClickEpisodeButton -= showFlag;

    private void showFlag(int episodeId)
    {
        if (!isPointingFlag || !episodeFlags.TryGetValue(episodeId, out var flag))
            return;
        currentFlag?.SetAnimation(false);
        currentFlag = flag;
        flag.SetAnimation(true);
        moveToTargetFlag(flag.Position);
    }

    /// <summary>Flags count from the world's middle, the content from the view's lower left corner.</summary>
    private void moveToTargetFlag(Vector2 flag)
    {
        var target = showingPoint.AnchoredPosition - flag - (worldRectTrans.Rect.Size - mapRectTrans.Rect.Size) / 2;
        GameLog.Output($"From : {contentRectTrans.AnchoredPosition} To : {target}");
        Tween.KillAll(contentRectTrans);
        contentRectTrans.MoveAnchoredTo(target, PanSeconds).Eased(Ease.QuartOut);
    }
}
