/// <summary>Where a battle is held.</summary>
public sealed record BattleConnectData(long RoomId, string Token, string Url);
