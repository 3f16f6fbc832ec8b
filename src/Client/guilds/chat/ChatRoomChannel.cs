/*
 * Holds the messages of one room and turns the frames of its channel into events and reading
 * times. Initialize must come first, on each entry, as it supplies the record behind the
 * timestamps. After that OnChannelMessage adds or deletes messages, raises the matching event and
 * updates the record, which has itself saved. Changes to the message list go through
 * SetChatEvents, Add and Forget, which also drop the cached array.
 */
using System.Globalization;
using Brannock.Network.WebSocket;
using Brannock.Relay;
using Engine;
using Game.Const;
using Requests.Chat;

/// <summary>A chat room that the player has entered, with its latest messages.</summary>
public sealed class ChatRoomChannel : WebSocketChannelBase
{
    private static readonly TimeSpan usualTimeout = TimeSpan.FromSeconds(60);

    private List<ChatEventBase> allChatEvents = [];
    /// <summary>
    /// Null after a change to the list. Until the next one, GetAllMessages returns the same array
    /// to its callers, so they must not write to it.
    /// </summary>
    private ChatMessage[]? cachedMessageArray;
    private LocalChatRoomData localData = null!;
    private IDisposable? timer;
    private bool isChatWindowOpen;
    /// <summary>
    /// Counted up with Interlocked and read with Volatile, so that Join, polling from its
    /// coroutine, sees a failure reported on another thread.
    /// </summary>
    private int failedJoins;

    /// <summary>Raised on the connection's thread.</summary>
    public event Action? OnChannelJoin;

    public event Action<ChatMessage>? OnMessageReceived;

    public event Action<ChatUserJoin>? OnUserJoin;

    public event Action<ChatUserLeave>? OnUserLeave;

    public event Action<List<ChatMessage>>? OnAllEventsUpdated;

    /// <summary>Somebody else has deleted the message of this timestamp.</summary>
    public event Action<long>? OnMessageDeleted;

    public string ID { get; private set; } = "";

    public bool IsConnected => CanPush;

    /// <summary>How many joins were refused or never answered.</summary>
    public int FailedJoins => Volatile.Read(ref failedJoins);

    public long ReadTimestamp => localData.ReadTimestamp;

    public bool IsNewMessages => localData.IsNewMessages;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<ChatEventBase> AllEvents => allChatEvents;

    public void Initialize(string roomId, LocalChatRoomData chatRoomData, List<ChatMessage> messages)
    {
        (ID, localData) = (roomId, chatRoomData);
        // Takes a copy, so later messages do not grow the caller's list. Nothing is trimmed here;
        // the next Add does that.
        SetChatEvents(messages);
    }

    public void SetChatEvents(List<ChatMessage> allEvents)
    {
        (allChatEvents, cachedMessageArray) = ([.. allEvents], null);
        OnAllEventsUpdated?.Invoke(allEvents);
    }

    /// <param name="markAsRead">Has no effect: only what the player has seen is read.</param>
    public ChatMessage[] GetAllMessages(bool markAsRead) => cachedMessageArray ??= [.. allChatEvents.OfType<ChatMessage>()];

    public Push? SendMessage(string message, Action<bool>? onComplete) => SendMessage(message, usualTimeout, onComplete);

    /// <param name="onComplete">Hears, on the connection's thread, whether the message has left.</param>
    /// <returns>None where the room is not joined.</returns>
    public Push? SendMessage(string message, TimeSpan? timeout, Action<bool>? onComplete)
    {
        if (CanPush)
            return PushAsync(new ChatMessageSendData(message), timeout, onComplete);
        // Without a joined room the callback hears false at once, on the caller's own thread,
        // before null is returned.
        onComplete?.Invoke(false);
        Log.Info("[ChatRoom]: メッセージを送信できない：サーバーに接続されていない");
        return null;
    }

    /// <summary>
    /// Removes the message from the local list only: nothing is sent, and OnMessageDeleted is not
    /// raised. False means either that the text is no number or that no message has this timestamp.
    /// </summary>
    public bool RemoveMessage(string messageTimestamp)
    {
        if (!long.TryParse(messageTimestamp, CultureInfo.InvariantCulture, out var timestamp))
        {
            Log.Warning($"[ChatWebSocketChannel]: タイムスタンプ形式エラー：{messageTimestamp}");
            return false;
        }

        if (Forget(timestamp))
            return true;
        Log.Warning($"[ChatWebSocketChannel]: タイムスタンプ：{messageTimestamp}のメッセージが見つけられません");
        return false;
    }

    public bool IsUnread(long timestamp) => localData.IsUnread(timestamp);

    /// <summary>
    /// The read time never moves back: after 500, a call with 300 keeps 500 and causes no save. A
    /// message at exactly 500 counts as read, one at 501 as unread.
    /// </summary>
    public void UpdateReadTimeStamp(long timestamp) => localData.SetReadTimestamp(timestamp);

    /// <summary>
    /// Affects only frames that arrive from now on; the call itself changes no timestamp.
    /// </summary>
    public void ToggleIsChatWindowOpen(bool isOpen) => isChatWindowOpen = isOpen;

    public void SetLeaveTimer(IDisposable? timer)
    {
        // Disposing the old timer stops a countdown that would otherwise still remove the room;
        // null only cancels.
        this.timer?.Dispose();
        this.timer = timer;
    }

    public string DebugOutput() => string.Join('\n', allChatEvents.Select(happened => $"[{happened.Name} (Lv:{happened.Level})]:" + happened switch
    {
        ChatMessage message => $" {message.Text}",
        ChatUserJoin => "（入室しました）",
        _ => "（退室しました）",
    }));

    protected override void OnChannelJoinSuccessful(RelayReply reply) => OnChannelJoin?.Invoke();

    protected override void OnChannelJoinError(bool isTimeOut, RelayReply reply) => Interlocked.Increment(ref failedJoins);

    protected override void OnChannelMessage(RelayMessage message)
    {
        if (!message.TryDeserializePayload(out ChatMessageReceiveData? frame) || frame is null)
            return;
        // Returns before the timestamps are set, since the frame carries the time of the deleted
        // message. With the server time at 900, deleting the message of 400 would otherwise set it
        // back to 400.
        if (frame.Action == (int)ChatEvents.Delete)
        {
            Forget(frame.TimeStamp);
            OnMessageDeleted?.Invoke(frame.TimeStamp);
            return;
        }

        var (openId, name) = (frame.OpenId ?? "", frame.Name ?? "");
        // Joins and leaves are only announced, not stored in the list. An action without a case
        // raises nothing, yet its time is still recorded below.
        switch ((ChatEvents)frame.Action)
        {
            case ChatEvents.Join:
                OnUserJoin?.Invoke(new ChatUserJoin(openId, frame.PlateId, frame.Level, name, frame.TimeStamp));
                break;
            case ChatEvents.Talk:
                Add(new ChatMessage(openId, frame.PlateId, frame.Level, name, frame.Text ?? "", frame.TimeStamp));
                break;
            case ChatEvents.Leave:
                OnUserLeave?.Invoke(new ChatUserLeave(openId, frame.PlateId, frame.Level, name, frame.TimeStamp));
                break;
        }

        localData.SetServerTimestamp(frame.TimeStamp);
        // With the window open both times become equal, say 900, and IsNewMessages is false. With
        // it closed the local time stays at, say, 700, and 700 < 900 reports something new.
        if (isChatWindowOpen)
            localData.SetLocalTimestamp(frame.TimeStamp);
    }

    private bool Forget(long timestamp)
    {
        cachedMessageArray = null;
        return allChatEvents.RemoveAll(message => message.Timestamp == timestamp) > 0;
    }

    private void Add(ChatMessage message)
    {
        allChatEvents.Add(message);
        // Drops the oldest beyond the limit. Were it 100, a loaded log of 120 plus this message
        // would lose 21; below the limit the count is 0 and nothing goes.
        allChatEvents.RemoveRange(0, Math.Max(0, allChatEvents.Count - ChatConst.MAX_MESSAGE_COUNT));
        // Cleared before the event, so that a handler calling GetAllMessages already finds the new
        // message.
        cachedMessageArray = null;
        OnMessageReceived?.Invoke(message);
    }
}
