using System.Collections;
using System.Numerics;
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>
/// Shows a chat room as an unbroken stretch of rows. It begins where the player has stopped reading, and grows by a page whenever they come near one of its ends.
/// </summary>
public sealed class GuildChatScroller : AdvScrollerBase
{
    private const float ScrollSeconds = 0.5f;

    private readonly ChatObjectBuffer chatMessageBuffer = new();
    private ChatEventObject? unreadMessageObject;
    private ChatRoomChannel? channel;
    private IMaskLock? maskLock;
    private State state;

    /// <summary>Found by their names.</summary>
    [Fill]
    private List<ChatEventObject> rowTemplates = [];

    [Fill]
    private int loadNumMessages = 10;

    [Fill]
    private NewMessageInsertMode insertMode;

    [Fill]
    private float refreshMinutes = 1;

    [Fill]
    private float overScrollMaxTh = 0.9f;

    [Fill]
    private float overScrollMinTh = 0.2f;

    [Fill]
    private EmptyMessageObject emptyMsgObject;

    public event Action? Scrolled;

    private enum State
    {
        None = 0,
        IsLoading = 1,
        IsReady = 2,
    }

    public bool InsertBottom => insertMode == NewMessageInsertMode.Bottom;

    /// <summary>The room's own list and no copy of it, so that a deleted message cannot come back with a page.</summary>
    private IReadOnlyList<ChatEventBase> logs => channel?.AllEvents ?? [];

    public void Initialize(Action? callback)
    {
        settings = new ScrollerBase.BaseSettings { OverScrollMaxThreshold = overScrollMaxTh, OverScrollMinThreshold = overScrollMinTh };
        OnInit(null, callback);
        Engine.Timer.Every(refreshMinutes * 60, UpdateObjects, this);
    }

    public void RefreshChat(ChatRoomChannel channel, Action? callback = null)
    {
        state = State.IsLoading;
        chatMessageBuffer.RemoveAll();
        unreadMessageObject?.SceneObject.Destroy();
        unreadMessageObject = null;
        SetupChat(channel, callback);
    }

    public void SetupChat(ChatRoomChannel chatRoomChannel, Action? callback = null)
    {
        channel = chatRoomChannel;
        emptyMsgObject.Refresh(logs.Count == 0);
        if (logs.Count == 0)
            return;
        var firstUnread = channel.ReadTimestamp == 0 ? null : logs.FirstOrDefault(message => !message.IsOwn && channel.IsUnread(message.Timestamp));
        if (firstUnread is not null)
            unreadMessageObject = NewRow("GuildChatUnreadMessage", null, isNewer: true);
        var start = firstUnread ?? logs[^1];
        ScrollContent.AnchoredPosition = Vector2.Zero;
        AddRows([start], isNewer: true);
        AddPage(isNewer: true);
        AddPage(isNewer: false);
        Layout.ForceNow(ScrollContent.SceneObject);
        scrollRect!.VerticalPosition = Math.Clamp(scrollRect.VerticalPosition, 0, 1);
        state = State.IsReady;
        callback?.Invoke();
    }

    /// <summary>Adds the player's own message, and moves to it.</summary>
    public void CreateSendObject(ChatEventBase chatEvent)
    {
        if (!AddLiveRow(chatEvent))
            return;
        Layout.ForceNow(ScrollContent.SceneObject);
        scrollRect!.ScrollContentNormalizedPosition(scrollRect.NormalizedPosition with { Y = InsertBottom ? 0 : 1 }, ScrollSeconds, Ease.ExpoOut, null, null);
    }

    /// <summary>Adds another player's message; the view stays where it is.</summary>
    public void CreateReceiveObject(ChatEventBase chatEvent) => AddLiveRow(chatEvent);

    /// <summary>Takes out the row of a message that is gone; what is seen stays where it is.</summary>
    public void Remove(long timestamp)
    {
        chatMessageBuffer.RemoveNullObjects();
        if (!chatMessageBuffer.AllBuffer.TryGetValue(timestamp, out var row))
            return;
        Layout.ForceNow(ScrollContent.SceneObject);
        var heightBefore = ScrollContent.Rect.Height;
        var isAbove = GetViewportOverlapElements(chatMessageBuffer.AllBuffer.Values).All(seen => seen.SceneObject.SiblingIndex > row.SceneObject.SiblingIndex);
        chatMessageBuffer.Remove(row);
        if (unreadMessageObject.Exists() && unreadMessageObject.SceneObject.SiblingIndex == (InsertBottom ? ScrollContent.SceneObject.Children.Count - 1 : 0))
            unreadMessageObject.SceneObject.Destroy();
        if (isAbove)
            KeepView(heightBefore);
        UpdateEmptyMessageDisplay();
    }

    /// <summary>A row that belongs to no event of the room.</summary>
    public ChatEventObject? CreateDummyObject(ChatEventBase chatEvent) => NewRow(KindOf(chatEvent), chatEvent, isNewer: true);

    /// <summary>What can be seen, be it in part, is read.</summary>
    public void UpdateReadTimestamp()
    {
        chatMessageBuffer.RemoveNullObjects();
        Layout.ForceNow(ScrollContent.SceneObject);
        channel?.UpdateReadTimeStamp(GetViewportOverlapElements(chatMessageBuffer.AllBuffer.Values).Select(row => row.TimeStamp).DefaultIfEmpty().Max());
    }

    public void UpdateEmptyMessageDisplay() => emptyMsgObject.Refresh(ScrollContent.SceneObject.Children.Count == 0);

    public void UpdateObjects()
    {
        chatMessageBuffer.RemoveNullObjects();
        foreach (var row in chatMessageBuffer.AllBuffer.Values)
            row.OnUpdate();
    }

    /// <summary>A way to the player's own message would otherwise go on when the chat is shown again, past what is new there.</summary>
    public void StopScrolling() => scrollRect!.StopScrolling();

    public void ShowScreenMask() => maskLock ??= UIManager.ShowScreenMask(nameof(GuildChatScroller));

    public void HideScreenMask()
    {
        UIManager.HideScreenMask(maskLock);
        maskLock = null;
    }

    protected override void OnScrollValueChanged(Vector2 normalizedPosition)
    {
        var isAtTop = normalizedPosition.Y >= overScrollMaxTh;
        if (state == State.IsReady && (isAtTop || normalizedPosition.Y < overScrollMinTh) && AddPage(isNewer: isAtTop != InsertBottom))
            StartTask(RestWhileDragged());
        Scrolled?.Invoke();
    }

    private static string KindOf(ChatEventBase chatEvent) => chatEvent.EventType switch
    {
        ChatEvents.Join => nameof(GuildChatJoinMessage),
        ChatEvents.Leave => nameof(GuildChatLeaveMessage),
        _ => chatEvent.IsOwn ? nameof(GuildChatSendMessage) : nameof(GuildChatReceiveMessage),
    };

    /// <summary>One drag adds one page at most.</summary>
    private IEnumerator RestWhileDragged()
    {
        state = State.IsLoading;
        yield return Wait.While(() => scrollRect!.IsDragging);
        state = State.IsReady;
    }

    /// <summary>The events that follow the rows at one end, nearest first.</summary>
    private IEnumerable<ChatEventBase> Beyond(bool isNewer)
    {
        if (!chatMessageBuffer.HasBuffer)
            return isNewer ? logs : [];
        var (first, last) = (chatMessageBuffer.First.Key, chatMessageBuffer.Last.Key);
        return isNewer ? logs.Where(message => message.Timestamp > last) : logs.Where(message => message.Timestamp < first).Reverse();
    }

    private bool AddPage(bool isNewer) => AddRows([.. Beyond(isNewer).Take(loadNumMessages)], isNewer);

    private bool AddLiveRow(ChatEventBase chatEvent)
    {
        if (chatMessageBuffer.Contains(chatEvent.Timestamp))
        {
            Log.Info("[GuildChatScroller]: 既にオブジェクトが生成されています");
            return false;
        }

        // What lies between comes too: no later page would fill the gap.
        AddRows([.. Beyond(isNewer: true).Where(message => message.Timestamp < chatEvent.Timestamp), chatEvent], isNewer: true);
        UpdateEmptyMessageDisplay();
        state = State.IsReady;
        return true;
    }

    private bool AddRows(List<ChatEventBase> events, bool isNewer)
    {
        if (events.Count == 0)
            return false;
        Layout.ForceNow(ScrollContent.SceneObject);
        var heightBefore = ScrollContent.Rect.Height;
        foreach (var chatEvent in events)
        {
            if (NewRow(KindOf(chatEvent), chatEvent, isNewer) is { } row)
                chatMessageBuffer.Add(row);
        }

        if (isNewer != InsertBottom)
            KeepView(heightBefore);
        return true;
    }

    private ChatEventObject? NewRow(string name, ChatEventBase? chatEvent, bool isNewer)
    {
        if (rowTemplates.Find(template => template.Name == name) is not { } found)
        {
            Log.Error($"[GuildChatScroller]: There is no row {name}.");
            return null;
        }

        var row = GameUtility.MakeClone(found, ScrollContent, index: isNewer == InsertBottom ? null : 0)!;
        row.Initialize(this, chatEvent);
        return row;
    }

    /// <summary>Rows have come in above what is seen: the content moves by their height, and a drag goes on from there.</summary>
    private void KeepView(float heightBefore)
    {
        var (list, position) = (scrollRect!, ScrollContent.AnchoredPosition);
        Layout.ForceNow(ScrollContent.SceneObject);
        var added = new Vector2(0, ScrollContent.Rect.Height - heightBefore);
        if (list.IsDragging)
            list.SetContentStartPosition(list.DragStartPosition + added);
        ScrollContent.AnchoredPosition = position + added;
        list.Velocity *= 0.5f;
    }
}
