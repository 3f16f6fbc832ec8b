using Brannock.Network;
using Brannock.Network.Http;
using Newtonsoft.Json.Linq;
using Requests.Http;

/// <summary>Finds the way back into a battle that the player has left.</summary>
public static class BattleReconnect
{
    /// <summary>Asks the server for the player's battle, and calls back with whether there is one to go on with.</summary>
    public static void TryReconnect(Action<bool> callback) => NetworkManager.HttpPostJson(GameUrlBuilder.Room.Current(), new JObject(), response =>
    {
        void Retry() => TryReconnect(callback);
        if (ApiCommonErrorHandler.Call(response.StatusCode, Retry)
            || !response.TryDeserializeJson<HttpReceiveData<CurrentRoomReceiveData>>(out var answer, Retry)
            || ApiCommonErrorHandler.Call(answer, Retry))
            return;
        callback(answer.Payload?.RoomId is not null);
    }, isMask: true);
}
