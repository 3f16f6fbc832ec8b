using Brannock.ScreenManagement;
using Game.Const;
using Requests;
using Requests.Http;

/// <summary>A base for dialogs that create or join a private room by calls of their own.</summary>
public abstract class VersusLobbyDialogBase : ScreenBase
{
    public void CreateRoom() => Send(GameUrlBuilder.Room.Create(), new CreateRoomSendData());

    public void JoinRoom(long roomId) => Send(GameUrlBuilder.Room.Join(), new JoinRoomSendData(roomId));

    public void RoomCreateOrJoinComplete(long roomId) => OnRoomCreateOrJoinComplete(roomId);

    public void DeckSelectComplete(int deckId) => ScreenManager.DisplayDialog(DialogConst.VERSUS_BATTLE_MATCHING_DIALOG, null, ScreenOption.OnScreen);

    /// <summary>Does nothing: the connection goes into its room by itself.</summary>
    public void EnterWebSocketRoom(long roomId, string url, string token)
    {
    }

    /// <summary>Does nothing: the connection asks for the deck.</summary>
    public void ShowDeckSelectDialog()
    {
    }

    protected void onRoomJoinedEvent(ReceiveBaseData message)
    {
        switch (message.ClientStatus, message.Battle?.NextStep)
        {
            case (ClientStatus.Waiting, "WaitOpponentStep"):
                OnRoomCreate(message);
                break;
            case (ClientStatus.Ready, "SelectDeckStep"):
                OnJoined(message);
                break;
            case (ClientStatus.Waiting, "SelectDeckStep"):
                OnReady(message);
                break;
        }
    }

    protected virtual void onCreateJoinRequestResponse(CreateRoomReceiveData room) => GameLog.Output($"Room {room.RoomId} is ready; connecting.");

    protected virtual void OnRoomCreateOrJoinComplete(long roomId)
    {
    }

    /// <summary>The player has sent their deck, the opponent not yet.</summary>
    protected virtual void OnReady(ReceiveBaseData message)
    {
    }

    /// <summary>Both players are in the room.</summary>
    protected virtual void OnJoined(ReceiveBaseData message)
    {
    }

    /// <summary>The player is alone in the room.</summary>
    protected virtual void OnRoomCreate(ReceiveBaseData message)
    {
    }

    private void Send(string path, object request) => new ApiCall(path, request) { Owner = this }.Send<CreateRoomReceiveData>(onCreateJoinRequestResponse);
}
