using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>All that the home screen shows. What the server leaves out stays as it was, or is not shown.</summary>
public sealed class HomeAPIReceiveData
{
    [JsonProperty("user_profile")]
    public UserProfileEntry? UserProfile;

    /// <summary>After a damage: from when the copy is with which the game goes on.</summary>
    [JsonProperty("restored_save")]
    public string? RestoredSave;

    /// <summary>With today's login bonus in it.</summary>
    [JsonProperty("holdings")]
    public HoldingsReceiveData? Holdings;

    [JsonProperty("login_bonus")]
    public LoginBonusEntry[]? LoginBonus;

    /// <summary>Pictures that fill the screen once.</summary>
    [JsonProperty("login_burn")]
    public LoginBangEntry[]? LoginBang;

    /// <summary>Web pages that open by themselves.</summary>
    [JsonProperty("login_pop_up")]
    public LoginPopUpEntry[]? LoginPopUp;

    [JsonProperty("home_banner")]
    public HomeBannerEntry[]? HomeBanner;

    [JsonProperty("home_ticker")]
    public HomeLaserBeamEntry? LaserBeam;

    /// <summary>Somebody has come into the game by the player's invitation.</summary>
    [JsonProperty("invite_success")]
    public bool IsInviteSuccess;

    [JsonProperty("active_serial_code")]
    public bool hasActiveSerialCode;

    [JsonProperty("store_review_status")]
    public AppReviewStatus StoreReviewStatus;

    [JsonProperty("daily_mission")]
    public DailyMissionEntry[]? DailyMission;

    [JsonProperty("current_season_title")]
    public string? CurrentSeasonTitle;

    [JsonProperty("Badge")]
    public BadgeEntry? Badge;

    [JsonProperty("Balloon")]
    public BalloonEntry? Balloon;

    [JsonProperty("practice_cleared")]
    public bool PracticeCleared;

    [JsonProperty("story_cleared")]
    public bool StoryCleared;

    [JsonProperty("checkrune_cleared")]
    public bool CheckruneCleared;

    /// <summary>How much is going on between players, in percent.</summary>
    [JsonProperty("voltage")]
    public int Voltage;

    [JsonProperty("information")]
    public NoticeEntry[]? Notice;

    /// <summary>The treasure boxes that are being unlocked.</summary>
    [JsonProperty("treasure_in_progress")]
    public InProgressData[]? TreasureInProgress;

    [JsonProperty("login_movie")]
    public LoginMovie[]? Movie;

    public sealed class UserProfileEntry
    {
        [JsonProperty("name")]
        public string? Name;

        [JsonProperty("plate_id")]
        public int PlateId;

        [JsonProperty("level")]
        public int Level;

        [JsonProperty("exp")]
        public int Exp;

        [JsonProperty("next_levelup_exp")]
        public int NextLevelupExp;

        /// <summary>How much of the present level is done, from 0 to 1.</summary>
        [JsonProperty("exp_gauge")]
        public float ExpGauge;

        /// <summary>They begin anew with each month, also while the game runs.</summary>
        [JsonProperty("current_bp")]
        public int? CurrentBp;
    }

    /// <summary>A run of days with something for each login.</summary>
    public sealed class LoginBonusEntry
    {
        [JsonProperty("login_bonus_id")]
        public int LoginBonusId;

        [JsonProperty("type")]
        public int Type;

        [JsonProperty("name")]
        public string? Name;

        [JsonProperty("start_at")]
        public string? StartAt;

        [JsonProperty("end_at")]
        public string? EndAt;

        [JsonProperty("is_loop")]
        public bool isLoop;

        [JsonProperty("is_consecutive")]
        public bool isConsecutive;

        [JsonProperty("total_days")]
        public int TotalDays;

        /// <summary>The picture behind the days.</summary>
        [JsonProperty("effect_url")]
        public string? EffectURL;

        /// <summary>The picture over it.</summary>
        [JsonProperty("effect_frame_url")]
        public string? EffectFrameURL;

        /// <summary>The day that today's login counts as, from 1.</summary>
        [JsonProperty("receive_day")]
        public int ReceiveDay;

        [JsonProperty("rewards")]
        public RewardEntry[]? Rewards;

        public sealed class RewardEntry : ItemData
        {
            /// <summary>From 1.</summary>
            [JsonProperty("day")]
            public int Day;
        }
    }

    public sealed class LoginBangEntry
    {
        [JsonProperty("image_url")]
        public string? ImageUrl;
    }

    public sealed class LoginPopUpEntry
    {
        [JsonProperty("detail_url")]
        public string? DetailUrl;
    }

    public sealed class LoginMovie
    {
        [JsonProperty("info_login_movie_id")]
        public int InfoLoginMovieId;

        [JsonProperty("release_date")]
        public string? ReleaseDate;

        /// <summary>The video's name.</summary>
        [JsonProperty("movie_file")]
        public string? MovieFile;
    }

    public sealed class HomeBannerEntry
    {
        /// <summary>A <see cref="HomeBannerType"/>, or one that this version does not know.</summary>
        [JsonProperty("type")]
        public int Type;

        [JsonProperty("id")]
        public int Id;

        [JsonProperty("banner_url")]
        public string? BannerUrl;

        /// <summary>The page behind it.</summary>
        [JsonProperty("url")]
        public string? Url;
    }

    public sealed class HomeLaserBeamEntry
    {
        [JsonProperty("font_size")]
        public float FontSize;

        [JsonProperty("font_color")]
        public string? FontColor;

        [JsonProperty("font_type")]
        public string? FontType;

        [JsonProperty("messages")]
        public string[]? Messages;
    }

    public sealed class DailyMissionEntry
    {
        [JsonProperty("mission_id")]
        public int MissionId;

        [JsonProperty("title")]
        public string? Title;

        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("daily_lucky")]
        public bool DailyLucky;

        [JsonProperty("user_data")]
        public MissionIndexData.UserData? UserData;

        [JsonProperty("rewards")]
        public ItemData[]? Rewards;
    }

    public sealed class NoticeEntry
    {
        [JsonProperty("title")]
        public string? Title;

        [JsonProperty("type")]
        public int Type;

        [JsonProperty("information_id")]
        public int InfoId;

        [JsonProperty("webview_url")]
        public string? WebViewURL;

        [JsonProperty("banner_url")]
        public string? BannerURL;

        /// <summary>With its offset.</summary>
        [JsonProperty("show_datetime")]
        public string? ShowDateTime;

        [JsonProperty("unread")]
        public bool Unread;

        /// <summary>The highest comes first.</summary>
        [JsonProperty("sort_id")]
        public int SortId;
    }
}
