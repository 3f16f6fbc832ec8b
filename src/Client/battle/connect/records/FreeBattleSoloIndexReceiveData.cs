using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The levels at which the computer plays.</summary>
public sealed class FreeBattleSoloIndexReceiveData
{
    [JsonProperty("freeBattles")]
    public FreeBattleTypeEntry[] FreeBattles { get; set; } = [];
}
