using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What was in a treasure box.</summary>
public class TreasureBoxOpenReceiveData
{
    [JsonProperty("rewards")]
    public RewardData[]? Rewards;

    [JsonProperty("holdings")]
    public HoldingsReceiveData? Holdings;
}
