/// <summary>An empty screen for developers.</summary>
public sealed class RoomScreen : RoomTestScreen;
