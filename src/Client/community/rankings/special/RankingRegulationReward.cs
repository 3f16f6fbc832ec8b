/*
 * Turns one reward band into two texts, its places and the names of its items, one to a line.
 */
using Engine;
using Game.Items;
using Requests.Http;

/// <summary>A range of places and what they earn.</summary>
public sealed class RankingRegulationReward : Component
{
    [Fill]
    private Label Rank;

    [Fill]
    private Label Reward;

    public void Show(RankingDetailData.RankingReward band)
    {
        var (from, to) = (band.Position.From, band.Position.To);
        // A band from 4 to 10 names both ends, one from 5 to 5 only the 5.
        Rank.Text = from < to ? Localization.Format("Ranking/RankingRewardPosition", from, to) : Localization.Format("Ranking/Ranking19", from);
        Reward.Text = band.Rewards is null ? RankingInfo.UNKNOWN_VALUE : string.Join('\n', band.Rewards.Select(reward => new Item(reward).ItemName()));
    }
}
