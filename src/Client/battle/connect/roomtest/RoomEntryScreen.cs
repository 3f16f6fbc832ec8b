using Brannock.ScreenManagement;
using Requests.Http;

/// <summary>A screen on the developers' way to a lobby. Each hands on what it was given.</summary>
public abstract class RoomEntryScreen : RoomTestScreen
{
    private ScreenData data = new();

    public override void OnInitialize(ScreenData screenData) => data = new ScreenData(screenData);

    protected void Open(string screen) => ScreenManager.ChangeScreen(screen, data, ScreenOption.None);

    protected void OpenLobby(CreateRoomReceiveData room, bool isHost)
    {
        data.SetValue(RoomTestKeys.IsHost, isHost);
        data.SetValue(RoomTestKeys.RoomId, room.RoomId);
        data.SetValue(RoomTestKeys.Url, room.Url);
        data.SetValue(RoomTestKeys.Token, room.Token);
        Open(data.GetValue<bool>(RoomTestKeys.IsManual) ? "RoomLobbyScreen" : "RoomLobbyAutoJoinScreen");
    }
}
