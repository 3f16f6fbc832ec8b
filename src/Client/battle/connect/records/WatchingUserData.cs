/*
 * Maps one player within WatchingBattleData.Users from JSON. A key that is missing leaves the
 * default: empty text, zero, or null for the rating.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A player of a battle that can be watched.</summary>
public sealed class WatchingUserData
{
    [JsonProperty("open_id")]
    public string OpenId { get; set; } = "";

    [JsonProperty("plate_id")]
    public int PlateId { get; set; }

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("grade")]
    public int Grade { get; set; }

    [JsonProperty("grade_level")]
    public int GradeLevel { get; set; }

    /// <summary>Only the highest grade has one.</summary>
    [JsonProperty("ration_point")]
    public int? RatingPoint { get; set; }

    [JsonProperty("battle_point")]
    public int BattlePoint { get; set; }

    /// <summary>
    /// Each call returns a new object with the same values, so both players of a sample battle
    /// share one OpenId and cannot be told apart by it.
    /// </summary>
    public static WatchingUserData CreateDummyData() =>
        new() { OpenId = "0000000001", PlateId = 1, Name = "Sample", Level = 96, Grade = 3, GradeLevel = 1, RatingPoint = 30, BattlePoint = 9999 };
}
