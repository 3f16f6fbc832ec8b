/// <summary>An empty screen for developers; the game has no tournaments.</summary>
public sealed class TournamentScreen : RoomTestScreen;
