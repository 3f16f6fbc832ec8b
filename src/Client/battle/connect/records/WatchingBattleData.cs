/*
 * Maps one entry of WatchingData's battles from JSON, with its players in Users, and can build a
 * sample entry without a server.
 */
using Brannock.Utility;
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class WatchingBattleData
{
    [JsonProperty("battle_type")]
    public BattleType BattleType { get; set; }

    [JsonProperty("start_date")]
    public DateTimeOffset StartDate { get; set; }

    [JsonProperty("room_id")]
    public long RoomId { get; set; }

    [JsonProperty("users")]
    public WatchingUserData[] Users { get; set; } = [];

    /// <summary>
    /// Starts at the device's present time and holds two sample players.
    /// </summary>
    public static WatchingBattleData CreateDummyData() => new()
    {
        BattleType = BattleType.VersusRate,
        StartDate = GameTimeUtils.DeviceTime,
        RoomId = 9999,
        Users = [WatchingUserData.CreateDummyData(), WatchingUserData.CreateDummyData()],
    };
}
