using Newtonsoft.Json;

namespace Requests.Http;

public sealed class PointExchangeReceiveData
{
    /// <summary>0 or less when a shield was crafted.</summary>
    [JsonProperty("card_id")]
    public int CardId;

    [JsonProperty("shield_id")]
    public int ShieldId;

    /// <summary>The copies that the player owns now.</summary>
    [JsonProperty("num", Required = Required.Always)]
    public int Num;

    /// <summary>The medals that are left.</summary>
    [JsonProperty("medal", Required = Required.Always)]
    public int Medal;
}
