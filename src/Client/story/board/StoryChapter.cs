using System.Collections;
using System.Numerics;
using Engine;
using Game.Story;

/// <summary>The board: a scroll of episodes with a row for each series, which rolls up while one of them plays.</summary>
public sealed class StoryChapter : StoryPlayEpisode
{
    private const float ClosedWidth = 120;

    private readonly List<StoryEpisodeButton> buttons = [];

    /// <summary>For locked, cleared and open episodes.</summary>
    [Fill] private StoryEpisodeButton NormalEpisodeButton, ClearEpisodeButton, NextEpisodeButton;

    /// <summary>The piece of paper that is repeated for further columns, and what ends the board.</summary>
    [Fill] private Transform expandedBoard, EndBoard;

    [Fill] private Transform[] Lines = [];
    [Fill] private Transform contentItemRectTrans, contentRectTrans, screenRectTrans;
    [Fill] private ScrollView chapterScrollRect;
    [Fill] private SceneObject LightingEffect, raycastBlocker;
    [Fill] private GameTweenFading extraButtonsFading;
    [Fill] private StoryMap storyMap;

    /// <summary>How many columns the board has without further pieces.</summary>
    [Fill] private int defaultEpisodeCount = 6;

    [Fill] private float colSpace = 160, rowSpace = 180;

    /// <summary>Seconds.</summary>
    [Fill] private float autoScrollingSpeed = 1, closingSpeed = 1;

    [Fill] private bool isClosedScrollWhenScenarioStarts = true;

    private Vector2 openSize;
    private float openPosition;

    /// <summary>Whether it is rolled up, or on its way there or back.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>The pieces of a width that a board needs beyond its own columns.</summary>
    public static int CountAddedPieces(float largestOffset, int columns, float columnWidth, float pieceWidth) =>
        (int)MathF.Ceiling(columnWidth * Math.Max(0, MathF.Ceiling(largestOffset) - columns) / pieceWidth);

    /// <summary>The scroll position that brings a place on the board as near to the middle of the screen as the board allows.</summary>
    public static float scrollNormalizedPositionX(float x, float contentWidth, float scrollWidth, float screenWidth) =>
        contentWidth <= scrollWidth ? 0 : Math.Clamp((x - screenWidth / 2) / (contentWidth - scrollWidth), 0, 1);

    /// <summary>Builds the board, and turns to the first open episode or else the last.</summary>
    public void SetReceivedChapterData(IEnumerable<StoryIndexData.Chapter> chapters)
    {
        var episodes = chapters.SelectMany(chapter => chapter.AllEpisodes()).ToList();
        foreach (var episode in episodes)
        {
            buttons.Add(makeEpisodeButton(episode));
            storyMap.SetFlag(episode);
        }

        var addedWidth = initBoard(episodes.Select(episode => episode.IconOffset).DefaultIfEmpty().Max());
        foreach (var part in Lines.Append(contentItemRectTrans))
            part.SizeDelta += new Vector2(addedWidth, 0);
        if ((buttons.Find(button => button.EpisodeStatus() == StoryStatus.Enabled) ?? buttons.LastOrDefault()) is { } current)
            StartTask(TurnTo(current));
    }

    protected override void OnCreated()
    {
        LightingEffect.SetActive(false);
        raycastBlocker.SetActive(false);
        openSize = chapterScrollRect.Transform.SizeDelta;
    }

    protected override void OnStarted() => StoryEpisodeDialog.Delegate_OnStartEpisode += startEpisode;

    protected override void OnDestroyed()
    {
        StoryEpisodeDialog.Delegate_OnStartEpisode -= startEpisode;
        base.OnDestroyed();
    }

    protected override void OnEpisodeEnded()
    {
        if (IsClosed)
            openScroll();
    }

    private static T CopyBeside<T>(T template, Vector3 position)
        where T : Component
    {
        var copy = GameUtility.MakeClone(template, template.SceneObject.Parent!.Transform, index: template.SceneObject.SiblingIndex + 1)!;
        copy.Transform.LocalPosition = position;
        return copy;
    }

    private StoryEpisodeButton makeEpisodeButton(StoryIndexData.Episode episode)
    {
        var template = episode.Status switch { StoryStatus.Cleared => ClearEpisodeButton, StoryStatus.Enabled => NextEpisodeButton, _ => NormalEpisodeButton };
        var button = CopyBeside(template, NormalEpisodeButton.Transform.LocalPosition + new Vector3(episode.IconOffset * colSpace, -rowSpace * (episode.SeriesId - 1), 0));
        button.SetEpisodeData(episode);
        if (episode.Status == StoryStatus.Enabled)
            button.setLightingEffect();
        return button;
    }

    /// <returns>The width that was added.</returns>
    private float initBoard(float largestOffset)
    {
        var (piece, width) = (expandedBoard.SceneObject, expandedBoard.Rect.Width);
        var pieces = CountAddedPieces(largestOffset, defaultEpisodeCount, colSpace, width);
        for (var order = 1; order <= pieces; order++)
            GameUtility.MakeClone(piece, piece.Parent!.Transform, index: piece.SiblingIndex + 1)!.Transform.LocalPosition += new Vector3(order * width, 0, 0);
        EndBoard.LocalPosition += new Vector3(pieces * width, 0, 0);
        GameLog.Output("ボード終端 {0}", [EndBoard.LocalPosition]);
        return pieces * width;
    }

    /// <summary>Waits until the map and the buttons have started.</summary>
    private IEnumerator TurnTo(StoryEpisodeButton button)
    {
        yield return Wait.Until(() => IsRunning);
        yield return null;
        var position = scrollNormalizedPositionX(button.Transform.LocalPosition.X, contentRectTrans.Rect.Width, chapterScrollRect.Transform.Rect.Width, screenRectTrans.Rect.Width);
        scrollTo(position, autoScrollingSpeed);
        button.SetButtonWithoutDialog();
    }

    private Tween scrollTo(float position, float seconds)
    {
        Tween.KillAll(chapterScrollRect);
        return Tween.To(chapterScrollRect, view => view.HorizontalPosition, (view, value) => view.HorizontalPosition = value, position, seconds).Eased(Ease.QuartOut);
    }

    private void startEpisode(int episodeId, bool isOnlyScenra, bool doPlayVideo)
    {
        if (isClosedScrollWhenScenarioStarts)
            closeScroll(() => playEpisode(episodeId, doPlayVideo));
    }

    /// <summary>The view shrinks while its content stays; scrolling to the end then draws the paper in.</summary>
    private void closeScroll(Action onClosed)
    {
        IsClosed = true;
        raycastBlocker.SetActive(true);
        chapterScrollRect.StopMovement();
        chapterScrollRect.Transform.SetSize(chapterScrollRect.Transform.Rect.Size with { X = ClosedWidth });
        openPosition = chapterScrollRect.HorizontalPosition;
        extraButtonsFading.FadeOut();
        scrollTo(1, closingSpeed).OnEnd(onClosed);
    }

    private void openScroll() => scrollTo(openPosition, closingSpeed).OnEnd(() =>
    {
        IsClosed = false;
        extraButtonsFading.FadeIn();
        chapterScrollRect.Transform.SizeDelta = openSize;
        raycastBlocker.SetActive(false);
    });
}
