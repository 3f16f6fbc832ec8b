using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>One term of one ranking.</summary>
public sealed class RankingDetailData
{
    [JsonProperty("ranking_id")]
    public RankingId RankingId;

    [JsonProperty("term_id")]
    public string? TermId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("begin_date")]
    public string? BeginDate;

    [JsonProperty("end_date")]
    public string? EndDate;

    /// <summary>Empty where there is none, as the next one.</summary>
    [JsonProperty("previous_term_id")]
    public string? PreviousTermId;

    [JsonProperty("next_term_id")]
    public string? NextTermId;

    [JsonProperty("ranking")]
    public RankingDetails? Rankings;

    [JsonProperty("myself")]
    public RankingMyself? Myself;

    [JsonProperty("reward")]
    public RankingReward[]? Rewards;

    public sealed class RankingMyself
    {
        /// <summary>Below 1 without a place.</summary>
        [JsonProperty("position")]
        public int Position;

        [JsonProperty("point")]
        public int Point;

        /// <summary>That of the player's guild, where the ranking is one of guilds.</summary>
        [JsonProperty("name")]
        public string? Name;
    }

    /// <summary>What a range of places earns.</summary>
    public sealed class RankingReward
    {
        [JsonProperty("position")]
        public RewardPosition Position = new();

        [JsonProperty("rewards")]
        public Reward[]? Rewards;

        public sealed class RewardPosition
        {
            [JsonProperty("from")]
            public int From;

            [JsonProperty("to")]
            public int To;
        }

        public sealed class Reward : ItemData;
    }
}
