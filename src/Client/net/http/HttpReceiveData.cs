using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What every answer of the API is wrapped in.</summary>
/// <typeparam name="T">The record of the feature.</typeparam>
public class HttpReceiveData<T>
{
    public HttpReceiveData()
    {
    }

    public HttpReceiveData(int result, T payload, DateTime serverTime)
    {
        Result = result;
        Payload = payload;
        ServerTime = serverTime;
    }

    [JsonProperty("result")]
    public int Result { get; set; }

    [JsonProperty("connect_id")]
    public int? ConnectId { get; set; }

    /// <summary>Absent where a call has failed, and where it has nothing to tell.</summary>
    [JsonProperty("payload")]
    public T? Payload { get; set; }

    [JsonProperty("server_time")]
    public DateTime ServerTime { get; set; }

    [JsonProperty("error_message")]
    public string? ErrorMessages { get; set; }

    /// <summary>Goes before <see cref="Result"/> where an answer has both.</summary>
    [JsonProperty("result2")]
    public HttpRequestResult? Result2 { get; set; }

    /// <summary>The code that decides what happens, without its details.</summary>
    public HttpRequestResult GetResultCode() => ApiErrorHandler.WithoutDetails(Result);

    [OnDeserialized]
    private void TakeSecondResult(StreamingContext context)
    {
        if (Result2 is { } second)
            Result = (int)second;
    }
}
