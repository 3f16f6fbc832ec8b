/*
 * Mirrors the JSON index of one kind of story: its types, its series, and its chapters, whose
 * episodes hold their adv entries and rewards. Arrays may be null, and those of chapters, episodes
 * and rewards may also contain nulls, so readers have to filter, as AllEpisodes does.
 * StoryEpisodeButton, StoryMap and StoryEpisodeDialog each work from one Episode, while
 * StoryHeader takes the series.
 */
using System.Numerics;
using Game.Items;
using Newtonsoft.Json;

namespace Game.Story;

/// <summary>One kind of story with all its episodes, and how far the player has come.</summary>
public sealed class StoryIndexData
{
    [JsonProperty("story_types")]
    public Type[]? Types;

    [JsonProperty("series")]
    public StorySeries[]? Series;

    [JsonProperty("chapters")]
    public Chapter?[]? Chapters;

    public sealed class Type
    {
        [JsonProperty("type_id")]
        public StoryType storyType;

        [JsonProperty("type_name")]
        public string? typeName;

        [JsonProperty("badge")]
        public bool badge;
    }

    /// <summary>A row of the board.</summary>
    public sealed class StorySeries
    {
        [JsonProperty("series_id")]
        public int SeriesId;

        [JsonProperty("series_name")]
        public string? SeriesName;
    }

    public sealed class Chapter
    {
        [JsonProperty("chapter_id")]
        public int ChapterId;

        [JsonProperty("chapter_name")]
        public string? ChapterName;

        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("begin_date")]
        public string? BeginDate;

        [JsonProperty("end_date")]
        public string? EndDate;

        [JsonProperty("episodes")]
        public Episode?[]? Episodes;

        /// <summary>
        /// Skips null entries and gives an empty sequence for a null array, so callers can loop
        /// without checks.
        /// </summary>
        public IEnumerable<Episode> AllEpisodes() => Episodes?.OfType<Episode>() ?? [];
    }

    public sealed class Episode
    {
        [JsonProperty("episode_id")]
        public int EpisodeId;

        [JsonProperty("episode_name")]
        public string? EpisodeName;

        /// <summary>Its row on the board, from 1.</summary>
        [JsonProperty("series_id")]
        public int SeriesId;

        [JsonProperty("series_name")]
        public string? SeriesName;

        /// <summary>
        /// Each line break starts a new item in StoryEpisodeDialog.
        /// </summary>
        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("winning_condition")]
        public string? winningCondition;

        /// <summary>Its column on the board.</summary>
        [JsonProperty("icon_offset")]
        public float IconOffset;

        [JsonProperty("flag_position")]
        public float[]? FlagPositions;

        [JsonProperty("adv")]
        public Adv[]? Adv;

        [JsonProperty("rewards")]
        public Reward?[]? Rewards;

        /// <summary>
        /// If the JSON leaves this out it stays 0, which is Locked: the map then sets no flag and
        /// the button cannot be pressed.
        /// </summary>
        [JsonProperty("status")]
        public StoryStatus Status;

        [JsonProperty("movie_play")]
        public StoryMovidePlay MoviePlay;

        /// <summary>
        /// Takes the first two numbers as x and y: 120, -40, 7 gives (120, -40). With fewer than
        /// two, or null, the flag lands on (0, 0), the middle of the world.
        /// </summary>
        public Vector2 FlagPosition() => FlagPositions is [var x, var y, ..] ? new Vector2(x, y) : Vector2.Zero;
    }

    /// <summary>A scenario or a battle of an episode.</summary>
    public sealed class Adv
    {
        [JsonProperty("type")]
        public StoryAdvType Type;

        [JsonProperty("adv_id")]
        public int AdvId;

        [JsonProperty("sheet")]
        public string? Sheet;

        [JsonProperty("label")]
        public string? Label;

        /// <summary>
        /// Nullable, so that an entry without a battle scenario differs from one whose id is 0.
        /// </summary>
        [JsonProperty("battle_scenario_id")]
        public int? BattleScenarioId;
    }

    public sealed class Reward : ItemData;
}
