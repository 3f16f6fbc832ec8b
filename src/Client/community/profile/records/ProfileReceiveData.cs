/*
 * Gives the JSON of a profile answer its shape. One ProfileEntry holds the player's own values and
 * nests the current and total battle results, the titles and the plates. ProfileData copies from
 * it and turns a missing name, comment, guild name or plate list into an empty one.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ProfileReceiveData
{
    [JsonProperty("profile")]
    public ProfileEntry Profile = new();

    public sealed class ProfileEntry
    {
        [JsonProperty("plate_id")]
        public int PlateId;

        [JsonProperty("level")]
        public int Level;

        [JsonProperty("name")]
        public string? Name;

        /// <summary>
        /// Starts as an object, as the totals do, so that ProfileData can read its members even
        /// when the answer leaves the key out.
        /// </summary>
        [JsonProperty("current_battle_results")]
        public CurrentBattleResultsEntry CurrentBattleResults = new();

        [JsonProperty("total_battle_results")]
        public TotalBattleResultsEntry TotalBattleResults = new();

        [JsonProperty("profile_comment")]
        public string? ProfileComment;

        [JsonProperty("titles")]
        public ProfileTitleEntry[]? ProfileTitles;

        [JsonProperty("display_title")]
        public string? DisplayTitle;

        /// <summary>The player has earned a title since they last looked at theirs.</summary>
        [JsonProperty("new_title")]
        public bool HasNewTitle;

        /// <summary>Those that the player owns.</summary>
        [JsonProperty("plates")]
        public PlateEntry[]? Plates;

        /// <summary>Whether it is the profile of the one who has asked.</summary>
        [JsonProperty("self")]
        public bool Self;

        [JsonProperty("guild_name")]
        public string? GuildName;

        /// <summary>
        /// ProfileData reads a missing value as 0 before casting it to FollowStatus.
        /// </summary>
        [JsonProperty("follow_status")]
        public int? FollowStatus;
    }

    public sealed class CurrentBattleResultsEntry
    {
        [JsonProperty("grade")]
        public int Grade;

        [JsonProperty("grade_level")]
        public int GradeLevel;

        /// <summary>
        /// Stays null in ProfileData, so that no rating can be told from a rating of 0.
        /// </summary>
        [JsonProperty("rating_point")]
        public int? RatingPoint;

        /// <summary>0 without a place, as the next one.</summary>
        [JsonProperty("ranking")]
        public int RpRanking;

        [JsonProperty("battle_point")]
        public int BattlePoint;

        [JsonProperty("bp_ranking")]
        public int BpRanking;
    }

    public sealed class TotalBattleResultsEntry
    {
        [JsonProperty("rank_match_win_count")]
        public int RankMatchWinCount;

        [JsonProperty("rank_match_loss_count")]
        public int RankMatchLossCount;

        /// <summary>
        /// The key and ProfileData call these draws; they are left out of the win rate there.
        /// </summary>
        [JsonProperty("rank_match_draw_count")]
        public int RankMatchEvenCount;

        /// <summary>
        /// Arrives as text and is read through BestRatingPoint: "1500" gives 1500, while null or
        /// anything that isn't a whole number gives -1.
        /// </summary>
        [JsonProperty("best_rating_point")]
        public string? bestRatingPointStr;

        [JsonProperty("best_grade")]
        public int BestGrade;

        [JsonProperty("best_grade_level")]
        public int BestGradeLevel;

        /// <summary>-1 for a player who has never been rated.</summary>
        [JsonIgnore]
        public int BestRatingPoint => int.TryParse(bestRatingPointStr, CultureInfo.InvariantCulture, out var points) ? points : -1;
    }

    public sealed class ProfileTitleEntry
    {
        [JsonProperty("title_id")]
        public int TitleId;

        [JsonProperty("title")]
        public string? TitleName;
    }

    /// <summary>
    /// PlateData is built from this and takes over only the id.
    /// </summary>
    public sealed class PlateEntry
    {
        [JsonProperty("plate_id")]
        public int PlateId;
    }
}
