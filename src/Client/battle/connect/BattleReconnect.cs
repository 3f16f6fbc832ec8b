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
        if (ApiCommonErrorHandler.TryReceive<CurrentRoomReceiveData>(response, out var room, () => TryReconnect(callback)))
            callback(room.RoomId is not null);
    }, isMask: true);
}
