/*
 * Carries the server's marks as JSON, one boolean for each menu entry or ranking. GameBadge.Save
 * copies each field into a new BadgeData, so a mark added here reaches the menus only if it is
 * also added there and in GameBadge.FlagOf. A key that is absent from the JSON leaves its field
 * false, which reads as nothing new.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Where the server has news for the player.</summary>
public sealed class BadgeEntry
{
    /// <summary>
    /// The key carries the same spelling as the field and has to match the JSON, so renaming it
    /// would leave the mark false.
    /// </summary>
    [JsonProperty("infomation")]
    public bool Infomation;

    [JsonProperty("present")]
    public bool Present;

    [JsonProperty("mission")]
    public bool Mission;

    [JsonProperty("profile")]
    public bool Profile;

    [JsonProperty("treasure")]
    public bool Treasure;

    [JsonProperty("friend")]
    public bool Friend;

    [JsonProperty("story")]
    public bool Story;

    [JsonProperty("ranking_season")]
    public bool RankingSeason;

    [JsonProperty("ranking_individual")]
    public bool RankingIndividual;

    [JsonProperty("ranking_diamond")]
    public bool RankingDiamond;

    [JsonProperty("ranking_platinum")]
    public bool RankingPlatinum;

    [JsonProperty("ranking_gold")]
    public bool RankingGold;

    [JsonProperty("ranking_silver")]
    public bool RankingSilver;

    [JsonProperty("ranking_daily")]
    public bool RankingDaily;

    [JsonProperty("ranking_rookie")]
    public bool RankingRookie;

    [JsonProperty("ranking_maniac_win_cnt")]
    public bool RankingManiacWinCount;

    [JsonProperty("ranking_maniac_light")]
    public bool RankingManiacLight;

    [JsonProperty("ranking_maniac_dark")]
    public bool RankingManiacDark;

    [JsonProperty("ranking_maniac_fire")]
    public bool RankingManiacFire;

    [JsonProperty("ranking_maniac_water")]
    public bool RankingManiacWater;

    [JsonProperty("ranking_maniac_break_cnt")]
    public bool RankingManiacBreakCount;

    /// <summary>
    /// The key is spelled unlike the field, and it is the key that Json.NET matches.
    /// </summary>
    [JsonProperty("ranking_maniac_confick_cnt")]
    public bool RankingManiacConflictCount;

    [JsonProperty("ranking_maniac_win_streak")]
    public bool RankingManiacWinningStreak;

    [JsonProperty("ranking_maniac_spell_cnt")]
    public bool RankingManiacSpellCount;

    /// <summary>
    /// Becomes the mark for GuildOffer; unread chat does not arrive here.
    /// </summary>
    [JsonProperty("guild")]
    public bool Guild;
}
