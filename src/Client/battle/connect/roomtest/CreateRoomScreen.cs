using Brannock.StateManagement;
using Engine;
using Game.Events;
using Requests.Http;

public sealed class CreateRoomScreen : RoomEntryScreen
{
    [Fill] private Button CreateButton;

    public override void ReceiveEvent(StateEventData eventData)
    {
        if (eventData is PlayerJoinRoomEventData)
            Log.Info("[CraeteRoomScreen]: ルームに入りました");
    }

    protected override void OnCreated() => CreateButton.Clicked.Add(OnJoinButtonClicked);

    private void OnJoinButtonClicked()
    {
        CreateButton.Interactable = false;
        new ApiCall(GameUrlBuilder.Room.Create(), new CreateRoomSendData()) { Owner = this, OnFailure = () => CreateButton.Interactable = true }
            .Send<CreateRoomReceiveData>(room => OpenLobby(room, isHost: true));
    }
}
