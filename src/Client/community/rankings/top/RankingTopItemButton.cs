using Engine;

/// <summary>Opens the full list of a ranking.</summary>
public sealed class RankingTopItemButton : Component
{
    private RankingId rankingId;

    [Fill]
    private GameBadgeIcon badge;

    /// <summary>Empty for the present term.</summary>
    [Fill]
    private string termId = "";

    [Fill]
    public Label buttonTitle { get; private set; }

    public void SetRankingId(RankingId rankingId)
    {
        this.rankingId = rankingId;
        badge.SetBadgeType(rankingId <= RankingId.Daily ? RankingInfo.BadgeOf(rankingId) : GameBadgeType.None);
    }

    public void OnClickDetailButton() => RankingDialog.Open(rankingId, termId);
}
