namespace Game.Events;

/// <summary>The numbers of the events that go to the states of the game and to the battle.</summary>
public static class GameEvents
{
    public const int PHASE_DONE = 1;
    public const int BATTLE_EVENT = 2;
    public const int REQUEST_PHASE_CHANGE = 3;
    public const int PLAYER_DISCONNECTED = 4;
    public const int INITIALIZE_BATTLE = 5;
    public const int PLAYER_JOIN_ROOM = 6;
    public const int GAME_START = 7;
    public const int RECONNECT_GAME_START = 8;
    public const int WAIT = 9;
    public const int UNLOCK = 10;
    public const int REQUEST_STATE_CHANGE = 100;
    public const int REQUEST_STATE_CHANGE_URL = 101;
    public const int START_SCREEN_START_GAME = 102;
    public const int DEFAULT_DECK_SELECT = 103;
    public const int REDIRECT = 303;
}
