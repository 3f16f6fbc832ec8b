using Engine;
using Requests.Http;

/// <summary>A guild's row. A touch opens the ranking of all guilds, unless it stands in that very list.</summary>
public sealed class RankingGuildItem : RankingItem
{
    [Fill]
    private SceneObject standardIcon;

    [Fill]
    private SceneObject professionalIcon;

    /// <summary>Empty for the present term.</summary>
    [Fill]
    private string termId = "";

    public override void ShowEntry(RankingDetail? detail, string rank, RankingId rankingId)
    {
        SetInfo(rank, detail?.Name ?? "", detail?.Point ?? 0, GuildType.None);
        SetBoard(rankNo);
    }

    public void SetInfo(string rank, string name, int point, GuildType type)
    {
        SetRank(rank);
        userName.Text = name;
        userPoint.Text = RankingInfo.NumberText(point, 1);
        standardIcon.SetActive(type == GuildType.Standard);
        professionalIcon.SetActive(type == GuildType.Professional);
    }

    public override void OnClickItem()
    {
        if (GetComponentAbove<RankingDialog>() is null)
            RankingDialog.Open(RankingId.Guild, termId);
    }
}
