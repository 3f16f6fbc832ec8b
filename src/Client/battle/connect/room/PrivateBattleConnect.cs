using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

namespace Game.Battle.Connect;

/// <summary>Lets two players meet in a room that one of them opens and the other joins by its number.</summary>
public sealed class PrivateBattleConnect
{
    private const int CannotJoin = 705901;

    private IMaskLock? screenMask;

    public delegate void RoomConnectEventHandler(long? roomId, bool isError);

    public delegate void RoomDisconnectedEventHandler();

    /// <summary>
    /// Tells each listener once how a creation or join has ended: the host is in their room, or the guest's battle begins. Without a room and
    /// without an error there was no room to enter: the host has chosen no deck, or the guest has named a number that cannot be joined.
    /// </summary>
    public event RoomConnectEventHandler? OnRoomJoinedOrError;

    /// <summary>The guest has chosen no deck.</summary>
    public event RoomConnectEventHandler? OnCancelJoin;

    public event RoomDisconnectedEventHandler? OnKicked;

    public void CreateRoom() => new ApiCall(GameUrlBuilder.Room.Create()) { IsMasked = true, OnFailure = () => Report(null, isError: true) }.Send<CreateRoomReceiveData>(room =>
        BattleConnectManager.ShowSelectDeckDialog(deckId => Enter(room, deckId, "private_create_room", RoomEvent.JoinWait), () =>
        {
            BattleConnectManager.GiveupRequest(null);
            Report(null, isError: false);
        }));

    public void JoinRoom(long roomId) => BattleConnectManager.ShowSelectDeckDialog(deckId => Join(roomId, deckId), () => OnCancelJoin?.Invoke(0, false));

    /// <summary>The guest waits for the host's answer no longer.</summary>
    public void Withdraw()
    {
        Report(null, isError: false);
        BattleConnectManager.Leave();
    }

    /// <summary>Gives the screen back; nobody is told any more.</summary>
    public void Shutdown()
    {
        OnRoomJoinedOrError = null;
        ReleaseScreen();
    }

    private void Join(long roomId, int deckId)
    {
        var cannotJoin = false;
        new ApiCall(GameUrlBuilder.Room.Join(), new JoinRoomSendData(roomId))
        {
            IsMasked = true,
            Takes = code => cannotJoin = code == CannotJoin,
            OnFailure = () =>
            {
                Report(null, isError: !cannotJoin);
                if (cannotJoin)
                    BattleDialogs.Notice("Versus/Versus21", Localization.Get("Versus/Versus20"), null);
            },
        }.Send<CreateRoomReceiveData>(room => Enter(room, deckId, "deck_selected_waiting", RoomEvent.DeckSelectReady));
    }

    /// <param name="arrival">The event until which the player has to wait.</param>
    private void Enter(RoomTicket room, int deckId, string maskName, RoomEvent arrival)
    {
        screenMask = UIManager.ShowScreenMask(maskName);
        BattleConnectManager.Connect(new BattleConnectData(room.RoomId, room.Token, BattleType.VersusPrivate, room.Url, deckId), null, false);
        BattleConnectManager.RoomEventListener(arrival, () => Report(room.RoomId, isError: false));

        // From then on a dialog keeps the guest from all else, and lets them out.
        BattleConnectManager.RoomEventListener(RoomEvent.JoinReady, ReleaseScreen);
        BattleConnectManager.RoomEventListener(RoomEvent.MyKicked, () =>
        {
            ReleaseScreen();
            OnKicked?.Invoke();
        });
        BattleConnectManager.RoomEventListener(RoomEvent.GuestQuit, () =>
        {
            Report(null, isError: true);
            BattleDialogs.Notice("Versus/Versus21", Localization.Get("Versus/room_closed"), null);
        });
    }

    private void Report(long? roomId, bool isError)
    {
        var listeners = OnRoomJoinedOrError;
        Shutdown();
        listeners?.Invoke(roomId, isError);
    }

    private void ReleaseScreen()
    {
        UIManager.HideScreenMask(screenMask);
        screenMask = null;
    }
}
