/*
 * Counts a rated player's points from their value before the battle to the one after it, then
 * reveals their place. SetData chooses between the battle points and the rating and must come
 * before ShowProgressing, which subscribes to the static events of GameProgressing and starts the
 * count. Its end or a skip comes back through OnCounted or OnSkipped, which reveal the place and
 * bring the emblem up to date. Finish then reports through Delegate_OnFinishAllProgresses.
 */
using Brannock.UI;
using Engine;
using Requests;

namespace Game.Battle;

/// <summary>The page of a rated battle: the points count, the place is revealed, and the emblem moves on.</summary>
public sealed class BattleRankingResult : BattleResultPage
{
    private const int _BATTLE_PROGRESS_ID = 50001;
    private const int _RATING_PROGRESS_ID = 50002;
    private const int ShortestStreak = 2;
    private const string NoPlace = "--";

    [Fill] private Label winningStreak;
    [Fill] private RankEmblem rankEmblem;
    [Fill] private SceneObject seasonContainer, diamondContainer;
    [Fill] private GameProgressing battleProgress, ratingProgress;
    [Fill] private Label seasonRank, diamondRank;

    private BattleResultData.RankData? rank;
    private BattleResultData.PointData? points;

    /// <summary>Diamond players are ranked by their rating, all others by battle points.</summary>
    private bool hasDiamondRanking;

    public static event Action? Delegate_OnFinishAllProgresses;

    private GameProgressing Progress => hasDiamondRanking ? ratingProgress : battleProgress;

    private Label Place => hasDiamondRanking ? diamondRank : seasonRank;

    private int ProgressId => hasDiamondRanking ? _RATING_PROGRESS_ID : _BATTLE_PROGRESS_ID;

    public void SetData(BattleResultType type, BattleResultData.RankingData? rankingData)
    {
        ShowOutcome(type);
        rank = rankingData?.Rank;
        winningStreak.SceneObject.SetActive(rank?.ConsecutiveWins >= ShortestStreak);
        winningStreak.Text = Localization.Format("Versus/Versus19", rank?.ConsecutiveWins);
        hasDiamondRanking = rankingData?.RatingPoint is not null;
        diamondContainer.SetActive(hasDiamondRanking);
        seasonContainer.SetActive(!hasDiamondRanking);
        points = hasDiamondRanking ? rankingData!.RatingPoint : rankingData?.BattlePoint;
        // The amount may be negative: from 1200 to 1185 the count runs down by 15. Without points
        // both values are 0, and the run ends at once through the same event.
        Progress.SetValues(points?.Before ?? 0, points?.Current - points?.Before ?? 0, null);
        Place.Text = points is null ? "" : points.Position == 0 ? NoPlace : Localization.Format("Common/common_105", points.Position);
    }

    public override void ShowProgressing()
    {
        // The handlers must be in place before UpdateValues, since a run with nothing to count has
        // no steps to wait for.
        GameProgressing.Delegate_OnFinishValueProgress += OnCounted;
        GameProgressing.Delegate_OnSkipProgressingValue += OnSkipped;
        skipButton.SetActive(true);
        Place.SceneObject.SetActive(false);
        rankEmblem.Show(rank is not null);
        // With a rank, Finish is left to the emblem, which gets it as a callback here and is
        // started by OnCounted.
        if (rank is not null)
            rankEmblem.Setup(rank, Finish);
        Progress.UpdateValues(ProgressId);
    }

    public override void SkipEffect()
    {
        skipButton.SetActive(false);
        Progress.SkipProgress();
    }

    protected override void OnDestroyed() => StopListening();

    private void OnCounted(int progressId)
    {
        // Other GameProgressing objects raise the same event, so the id has to tell this run
        // apart.
        if (progressId != ProgressId)
            return;
        RevealPlace();
        if (rank is null)
            Finish();
        else
            rankEmblem.Run();
    }

    /// <summary>A change of rank is shown even to a player in a hurry.</summary>
    private void OnSkipped(int progressId)
    {
        if (progressId != ProgressId)
            return;
        Progress.SetCurrentValues(points?.Current ?? 0, null);
        // Only an unchanged rank with its last detail at hand jumps to the final state. Any other
        // case, also no rank at all, goes on as if the count had run to its end.
        if (rank is not { Promotion: (int)RankPromotion.UNCHANGED, CurrentRank: { } now, Detail: [.., { } standing] })
        {
            OnCounted(progressId);
            return;
        }

        RevealPlace();
        rankEmblem.Setup(now.Grade, now.Level, standing.Win?.Requirement ?? 0, standing.Win?.Current ?? 0, standing.Loss?.Requirement ?? 1, standing.Loss?.Current ?? 0);
        Finish();
    }

    private void RevealPlace()
    {
        // One report is enough: a later run with the same id must not reveal or finish again.
        StopListening();
        Place.SceneObject.SetActive(true);
    }

    private void Finish()
    {
        skipButton.SetActive(false);
        Delegate_OnFinishAllProgresses?.Invoke();
    }

    private void StopListening()
    {
        GameProgressing.Delegate_OnFinishValueProgress -= OnCounted;
        GameProgressing.Delegate_OnSkipProgressingValue -= OnSkipped;
    }
}
