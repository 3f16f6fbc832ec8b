/// <summary>What happens in a room before its battle begins.</summary>
public enum RoomEvent
{
    None = 0,

    /// <summary>The opponent has not come yet.</summary>
    JoinWait = 1,
    JoinReady = 2,
    DeckSelectWait = 3,

    /// <summary>Both have named their decks, and the battle begins.</summary>
    DeckSelectReady = 4,
    GuestQuit = 5,
    MyKicked = 6,
    Disconnected = 7,
}
