using Brannock.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Requests.Http;

/// <summary>What every call of the API is wrapped in.</summary>
/// <typeparam name="T">The record of the feature.</typeparam>
public sealed class HttpSendData<T>
{
    public HttpSendData()
    {
    }

    /// <param name="connectId">0 for every call but the start of a session.</param>
    /// <param name="payload">What the call says.</param>
    public HttpSendData(int connectId, T payload)
    {
        ConnectId = connectId;
        Payload = payload;
    }

    [JsonProperty("connect_id")]
    public int ConnectId { get; set; }

    [JsonProperty("payload")]
    public T? Payload { get; set; }

    /// <summary>The body to post.</summary>
    public JObject ToJson() => JsonMapper.ToJson(this);
}
