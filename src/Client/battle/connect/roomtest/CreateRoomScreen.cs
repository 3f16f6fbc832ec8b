using Engine;
using Requests.Http;

public sealed class CreateRoomScreen : RoomEntryScreen
{
    [Fill] private Button CreateButton;

    protected override void OnCreated() => CreateButton.Clicked.Add(OnJoinButtonClicked);

    private void OnJoinButtonClicked()
    {
        CreateButton.Interactable = false;
        new ApiCall(GameUrlBuilder.Room.Create(), new CreateRoomSendData()) { Owner = this, OnFailure = () => CreateButton.Interactable = true }
            .Send<CreateRoomReceiveData>(room => OpenLobby(room, isHost: true));
    }
}
