using Game.Battle;

/// <summary>Where a battle is held, and with which deck the player goes there.</summary>
public sealed record BattleConnectData(long RoomId, string Token, BattleType BattleType, string Url, int DeckId = 0)
{
    public const string PlayerTopic = "rooms";
    public const string WatcherTopic = "watcher";

    public string ChannelId { get; init; } = BattleWebSocketChannel.CHANNEL_ID;

    public string TopicId { get; init; } = PlayerTopic;
}
