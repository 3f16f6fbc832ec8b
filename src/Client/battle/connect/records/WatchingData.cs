using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The battles that can be watched just now.</summary>
public sealed class WatchingData
{
    [JsonProperty("battles")]
    public WatchingBattleData[] Battles { get; set; } = [];

    /// <summary>For trying the list without a server.</summary>
    public static WatchingData CreateDummyData() => new() { Battles = [.. Enumerable.Range(0, 6).Select(_ => WatchingBattleData.CreateDummyData())] };
}
