/*
 * Connects the guild's chat room to the scroller, the input dialog and the unread badge.
 * Initialize subscribes to the chat manager and asks for a connection; the room then arrives in
 * ListenTo, which subscribes to its events and shows it. Incoming messages, deletions and
 * refreshed logs change the scroller first and then go through MarkRead, which moves the read mark
 * only while the tab is open and asks the server for the newest timestamp to set the badge.
 * Sending runs as a coroutine that keeps a placeholder row until the outcome is known.
 */
using System.Collections;
using Brannock.Relay;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;
using Game.UI;
using R3;

/// <summary>The guild's chat. It listens also while another tab is shown, and then lights its badge.</summary>
public sealed class GuildChatTab : UIBase
{
    private static readonly TimeSpan replyTimeout = TimeSpan.FromSeconds(15);

    private SceneObject chatBadge;
    private ScreenManager screenManager;
    private ChatRoomChannel? chatRoomChannel;
    /// <summary>
    /// While this is false, arriving messages do not count as read and can only light the badge.
    /// </summary>
    private bool isOpen;

    /// <summary>That of the newest message, as the server has last told it.</summary>
    private long latestTimestamp;

    [Fill]
    private GuildChatScroller chatScroller;

    /// <summary>Says that the chat is on its way, or on its way back.</summary>
    [Fill]
    private SceneObject connectingSign;

    [Fill]
    private ButtonBase messageInputButton;

    [Fill]
    private GameLongTap gameLongTap;

    public void Initialize(SceneObject chatBadge, ScreenManager screenManager, Action initCallback)
    {
        (this.chatBadge, this.screenManager) = (chatBadge, screenManager);
        // These subscriptions come before EnsureConnected below, so that a room entered at once is
        // not missed.
        ChatManager.Instance?.OnConnectedStatusChanged += LogStatus;
        ChatManager.Instance?.OnRoomEntered += ListenTo;

        // A message may arrive in the very frame in which the tab goes, and would fail here.
        Disposable.Create(StopListening).AddTo(this);
        chatScroller.Initialize(initCallback);
        chatScroller.Scrolled += ReadOn;
        messageInputButton.SetClickCallback(() => IfStillMember(OpenInput, isMask: true), true);
        gameLongTap.AddEventListener(held => held.Hit.Object.GetComponentAbove<ChatEventObject>()?.DebugOutput());
        chatBadge.SetActive(false);
        // The callback has nothing to do, because the room is taken over through OnRoomEntered and
        // ListenTo.
        EnsureConnected(_ => { });
    }

    public void OnEnterTab()
    {
        // Set before ShowRoom, which fills the list only while the tab is open. If there is no
        // room yet, ListenTo calls ShowRoom again once one is entered.
        isOpen = true;
        ShowRoom();
        EnsureConnected(_ => { });
    }

    public void OnExitTab()
    {
        chatScroller.StopScrolling();
        chatRoomChannel?.ToggleIsChatWindowOpen(false);
        // Must run before isOpen is cleared, or what the player has just seen would not be marked
        // as read.
        MarkRead();
        isOpen = false;
    }

    /// <summary>
    /// The pattern also matches null, so the sign shows both before the first room and during a
    /// lost connection.
    /// </summary>
    protected override void onUpdate() => connectingSign.SetActive(chatRoomChannel is not { IsConnected: true });

    private static void LogStatus(bool isConnected) => Log.Info($"CONNECTED STATUS CHANGED: {isConnected}");

    private static void LogJoin() => Log.Info("[GuildChatTab]: チャンネルに接続成功しました");

    private static void LogUserJoin(ChatUserJoin joined) => Log.Info("[GuildMemberScreen]: チャットルームにユーザーが入室しました");

    private static void LogUserLeave(ChatUserLeave left) => Log.Info("[GuildMemberScreen]: チャットルームのユーザーが退室しました");

    /// <summary>Calls back with the room, or with none where it cannot be entered; not at all once the tab is gone.</summary>
    private void EnsureConnected(Action<ChatRoomChannel?> callback) => ChatManager.Instance?.ConnectToGuildChat(GameDatabase.Player.GuildId, room =>
    {
        if (IsDestroyed)
            return;
        if (room is null)
            Log.Info("[GuildChatTab]: チャットルームに接続できません");
        callback(room);
    });

    private void ListenTo(ChatRoomChannel room)
    {
        // The same room may be announced again; subscribing twice would handle each message twice.
        if (chatRoomChannel == room)
            return;
        Log.Info("[GuildChatTab]: チャットルームに接続しました");
        chatRoomChannel = room;
        room.OnChannelJoin += LogJoin;
        room.OnMessageReceived += ShowMessage;
        room.OnUserJoin += LogUserJoin;
        room.OnUserLeave += LogUserLeave;
        room.OnAllEventsUpdated += ShowFreshLog;
        room.OnMessageDeleted += TakeOut;
        ShowRoom();
    }

    /// <summary>
    /// Mirrors the subscriptions of Initialize and ListenTo; a handler added there needs its
    /// counterpart here, or it would still be called after the tab is destroyed.
    /// </summary>
    private void StopListening()
    {
        ChatManager.Instance?.OnConnectedStatusChanged -= LogStatus;
        ChatManager.Instance?.OnRoomEntered -= ListenTo;
        if (chatRoomChannel is not { } room)
            return;
        room.OnChannelJoin -= LogJoin;
        room.OnMessageReceived -= ShowMessage;
        room.OnUserJoin -= LogUserJoin;
        room.OnUserLeave -= LogUserLeave;
        room.OnAllEventsUpdated -= ShowFreshLog;
        room.OnMessageDeleted -= TakeOut;
    }

    /// <summary>
    /// The list is rebuilt before MarkRead, since the read mark is taken from the rows in view.
    /// With the tab closed, only the badge is brought up to date.
    /// </summary>
    private void ShowRoom()
    {
        if (isOpen && chatRoomChannel is { } room)
        {
            room.ToggleIsChatWindowOpen(true);
            chatScroller.RefreshChat(room);
        }

        MarkRead();
    }

    /// <summary>
    /// The read mark moves first, because the badge is then judged against it when the server's
    /// answer comes.
    /// </summary>
    private void MarkRead()
    {
        if (isOpen)
            chatScroller.UpdateReadTimestamp();
        UpdateBadge();
    }

    /// <summary>What the player scrolls to is read, also when they then leave by another way than the tabs.</summary>
    private void ReadOn()
    {
        // An unlit badge means there is nothing left to read, which spares the layout work on each
        // scroll event.
        if (!isOpen || !chatBadge.ActiveSelf)
            return;
        chatScroller.UpdateReadTimestamp();
        // Uses the timestamp already known, so scrolling causes no request to the server.
        ShowBadge(latestTimestamp);
    }

    private void UpdateBadge()
    {
        // Without a room there is no read mark to compare with, so no request is made. A missing
        // answer counts as timestamp 0.
        if (chatRoomChannel is not null)
            GuildUtil.GuildCommonRequest<ChatTimestamp>(GameUrlBuilder.Guild.GetTimestamp(), answer => ShowBadge(answer?.LatestGuildChatTimestamp ?? 0), isMask: false, owner: this);
    }

    /// <summary>
    /// Needs a room: UpdateBadge checks for one before asking, and ReadOn gets here only with a lit
    /// badge, which this method alone can light.
    /// </summary>
    private void ShowBadge(long latest)
    {
        latestTimestamp = latest;
        chatBadge.SetActive(chatRoomChannel!.IsUnread(latest));
        GameDatabase.Badge.SetUnreadChat(chatBadge.ActiveSelf);
    }

    /// <summary>
    /// Refreshes the player's guild id before deciding, since they may have left or been removed
    /// meanwhile. The answer comes later, hence the check that the tab still exists.
    /// </summary>
    private void IfStillMember(Action action, bool isMask) => GuildUtil.UpdateGuildId(
        () =>
        {
            if (IsDestroyed)
                return;
            if (GameDatabase.Player.HasGuild)
                action();
            else
                GuildUtil.ErrorNotGuildMember();
        },
        isMask);

    /// <summary>The connection was lost for a while.</summary>
    private void ShowFreshLog(List<ChatMessage> messages)
    {
        // A closed tab needs no redraw, because OnEnterTab rebuilds the list from the room.
        if (isOpen)
        {
            GuildUtil.Tell("SNS/SNS_86", "SNS/SNS_87");
            chatScroller.RefreshChat(chatRoomChannel!);
        }

        MarkRead();
    }

    private void ShowMessage(ChatMessage message)
    {
        Log.Info("[GuildMemberScreen]: チャットメッセージを受信しました");
        IfStillMember(
            () =>
            {
                if (message.IsOwn)
                    chatScroller.CreateSendObject(message);
                else
                    chatScroller.CreateReceiveObject(message);

                // The view is still on its way to the player's own message, which must not light the badge.
                if (message.IsOwn && isOpen)
                    chatRoomChannel!.UpdateReadTimeStamp(message.Timestamp);
                // Runs after the row is in place, so that another player's message counts as read
                // if it came into view.
                MarkRead();
            },
            isMask: false);
    }

    private void TakeOut(long timestamp)
    {
        // The row goes first, so that rows which move into view in its place are included in the
        // read mark.
        chatScroller.Remove(timestamp);
        MarkRead();
    }

    private void OpenInput() => screenManager.DisplayDialog("GuildChatMessageInputDialog", null, ScreenOption.OnScreen, answer =>
    {
        if (answer.GetDialogResult() is { Result: DialogResult.Yes, Data: { } data })
            Send(data.GetValue<ChatMessage>("chat_message")!);
    });

    /// <summary>
    /// Asks for the connection anew for each message; a null room is passed on and handled in
    /// Deliver.
    /// </summary>
    private void Send(ChatMessage message) => EnsureConnected(room => StartTask(Deliver(room, message)));

    /// <summary>The message itself is shown when it comes back from the room.</summary>
    private IEnumerator Deliver(ChatRoomChannel? room, ChatMessage message)
    {
        // Only the server's reply says that it has arrived; both callbacks come on the connection's thread.
        var outcome = new TaskCompletionSource<bool>();
        // A false hasLeft settles the outcome as failed without waiting for a reply, while true
        // settles nothing. Either callback may come first, and TrySetResult ignores the later one
        // where SetResult would throw.
        var push = room?.SendMessage(message.Text, replyTimeout, hasLeft =>
        {
            if (!hasLeft)
                outcome.TrySetResult(false);
        });
        // Covers both a missing room and a refused send. No placeholder exists yet, so there is
        // none to remove if the player gives up.
        if (push is null)
        {
            Log.Info("[GuildChatTab]: メッセージが送信できない状態です");
            AskToResend(message, null);
            yield break;
        }

        push.ReceiveAll(reply => outcome.TrySetResult(reply.Status == RelayReply.StatusCode.Ok));
        // The row is not entered in the scroller's buffer, so reading and paging pass it over, and
        // this coroutine has to see to its end. It is null if the row's template is missing.
        var placeholder = (GuildChatSendMessage?)chatScroller.CreateDummyObject(message);
        placeholder?.Pending();
        // Polling here keeps the work on the rows inside the coroutine and out of the callbacks.
        yield return Wait.Until(() => outcome.Task.IsCompleted);
        if (outcome.Task.Result)
        {
            placeholder?.Ok();
            yield break;
        }

        placeholder?.Error();
        AskToResend(message, placeholder);
    }

    /// <summary>
    /// Agreeing runs the whole of Send again, so a second failure asks again. Declining removes the
    /// failed placeholder, if there was one.
    /// </summary>
    private void AskToResend(ChatMessage message, GuildChatSendMessage? placeholder) =>
        GuildUtil.Ask("SNS/SNS_84", "SNS/SNS_85", null, () => Send(message), () => placeholder?.Delete());
}
