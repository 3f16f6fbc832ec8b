/*
 * Takes a typed room number, asks the server to let the player in, and opens the lobby as a guest.
 */
using System.Globalization;
using Brannock.UI;
using Engine;
using Requests.Http;

public sealed class JoinRoomScreen : RoomEntryScreen
{
    [Fill] private ButtonBase JoinButton;
    [Fill] private InputField RoomNumberField;

    protected override void OnStarted()
    {
        JoinButton.ToggleInteractable(false);
        JoinButton.SetClickCallback(Join);
        // Checks only that some text is there; Join checks that it is a number.
        RoomNumberField.Changed.Add(text => JoinButton.ToggleInteractable(text.Length > 0));
    }

    private void Join()
    {
        // Text such as "12a" does not parse, and then no request is sent.
        if (long.TryParse(RoomNumberField.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var roomId))
            new ApiCall(GameUrlBuilder.Room.Join(), new JoinRoomSendData(roomId)) { Owner = this }.Send<CreateRoomReceiveData>(room => OpenLobby(room, isHost: false));
    }
}
