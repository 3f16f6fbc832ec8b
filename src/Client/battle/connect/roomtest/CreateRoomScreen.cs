/*
 * Asks the server for a private room and opens the lobby as its host. Joining events are only
 * logged here.
 */
using Brannock.StateManagement;
using Brannock.UI;
using Engine;
using Game.Events;
using Requests.Http;

public sealed class CreateRoomScreen : RoomEntryScreen
{
    [Fill] private ButtonBase CreateButton;

    public override void ReceiveEvent(StateEventData eventData)
    {
        if (eventData is PlayerJoinRoomEventData)
            Log.Info("[CraeteRoomScreen]: ルームに入りました");
    }

    protected override void OnStarted() => CreateButton.SetClickCallback(OnJoinButtonClicked);

    private void OnJoinButtonClicked()
    {
        // Blocks a second click from creating another room while the request runs; only a failure
        // enables the button again, as success changes the screen.
        CreateButton.ToggleInteractable(false);
        new ApiCall(GameUrlBuilder.Room.Create(), new CreateRoomSendData()) { Owner = this, OnFailure = () => CreateButton.ToggleInteractable(true) }
            .Send<CreateRoomReceiveData>(room => OpenLobby(room, isHost: true));
    }
}
