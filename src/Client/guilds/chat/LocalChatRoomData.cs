using Newtonsoft.Json;

/// <summary>How far the player has read a chat room. It is kept on the device.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LocalChatRoomData(long serverTimestamp, long localTimestamp, long readTimestamp, string? timeStampPropertyName)
{
    /// <summary>The newest time that the server has told.</summary>
    [JsonProperty]
    private long serverTimestamp = serverTimestamp;

    /// <summary>The newest that has arrived while the chat was shown.</summary>
    [JsonProperty]
    private long localTimestamp = localTimestamp;

    [JsonProperty]
    private long readTimestamp = readTimestamp;

    [JsonProperty]
    private readonly string timeStampPropertyName = timeStampPropertyName ?? "";

    private Action? onDataBecomeDirty;

    public long ReadTimestamp => readTimestamp;

    /// <summary>The key under which answers of the API tell the room's newest time.</summary>
    public string TimestampPropertyName => timeStampPropertyName;

    public bool IsNewMessages => localTimestamp < serverTimestamp;

    public bool ShouldRegisterTimestampListener => timeStampPropertyName.Length > 0;

    public bool IsUnread(long timestamp) => readTimestamp < timestamp;

    public void SetServerTimestamp(long timestamp) => Set(ref serverTimestamp, timestamp);

    public void SetLocalTimestamp(long timestamp) => Set(ref localTimestamp, timestamp);

    public void SetReadTimestamp(long timestamp) => Set(ref readTimestamp, Math.Max(readTimestamp, timestamp));

    public void OnSeverTimestampReceived(PropertyReceivedArgs timeStampProp)
    {
        SetServerTimestamp(timeStampProp.GetValue<long>());
        GameDatabase.Badge.SetUnreadChat(IsUnread(serverTimestamp));
    }

    public void SetIsDirtyCallback(Action? callback) => onDataBecomeDirty = callback;

    private void Set(ref long time, long value)
    {
        if (time == value)
            return;
        time = value;
        onDataBecomeDirty?.Invoke();
    }
}
