using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The player's last battles, the newest first.</summary>
public sealed class BattleHistoryIndexData
{
    [JsonProperty("histories")]
    public HistoryDetail[]? Histories { get; set; }

    /// <summary>A battle, and whom it was fought against.</summary>
    public sealed class HistoryDetail
    {
        /// <summary>Empty for an opponent without a profile.</summary>
        [JsonProperty("open_id")]
        public string? OpenId { get; set; }

        [JsonProperty("name")]
        public string Name { get; set; } = "";

        [JsonProperty("level")]
        public int Level { get; set; }

        [JsonProperty("plate_id")]
        public int PlateId { get; set; }

        [JsonProperty("battle_type")]
        public BattleType BattleType { get; set; }

        [JsonProperty("battle_result")]
        public BattleResultType BattleResult { get; set; }

        [JsonProperty("replay_id")]
        public int? ReplayId { get; set; }

        [JsonProperty("created_at")]
        public string? CreatedAt { get; set; }
    }
}
