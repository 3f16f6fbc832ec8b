using Brannock.Network.Http;
using Engine;
using Requests.Http;

public static class HttpUtil
{
    /// <summary>
    /// Judges an answer and takes the record out of it. False when the call has failed; whatever the player has to know is then on the screen.
    /// A call may succeed without a record.
    /// </summary>
    public static bool ParseReceiveData<T>(HttpResponseBase response, out T? payloadData, Action? retryCallback)
    {
        payloadData = default;
        if (ApiCommonErrorHandler.Call(response.StatusCode, retryCallback)
            || !response.TryDeserializeJson<HttpReceiveData<T>>(out var data)
            || ApiCommonErrorHandler.Call(data, retryCallback))
        {
            Log.Info($"Httpエラーが発生しました。Payload型：{typeof(T).Name}");
            return false;
        }

        payloadData = data.Payload;
        return true;
    }
}
