using System.Globalization;
using Engine;
using Requests.Http;

public sealed class JoinRoomScreen : RoomEntryScreen
{
    [Fill] private Button JoinButton;
    [Fill] private InputField RoomNumberField;

    protected override void OnStarted()
    {
        JoinButton.Interactable = false;
        JoinButton.Clicked.Add(Join);
        RoomNumberField.Changed.Add(text => JoinButton.Interactable = text.Length > 0);
    }

    private void Join()
    {
        if (long.TryParse(RoomNumberField.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var roomId))
            new ApiCall(GameUrlBuilder.Room.Join(), new JoinRoomSendData(roomId)) { Owner = this }.Send<CreateRoomReceiveData>(room => OpenLobby(room, isHost: false));
    }
}
