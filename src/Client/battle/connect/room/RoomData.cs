/*
 * Turns the battle channel's messages into RoomEventData for the raise callback, and gives the
 * player's own answers on the way. Listen hooks the handlers up; the first message about the
 * player themselves supplies the battle id needed for sending requests. JoinWait starts a timeout
 * outside private rooms, JoinReady stops it and sends the deck, and DeckSelectReady closes the
 * dialog before the battle. A quitting guest or a timeout ends in BattleConnectManager.Leave.
 */
using Brannock.Transitions;
using Engine;
using Game.Battle;
using Requests;

/// <summary>The room that the player is in. It answers the room's messages from the first join until the battle begins.</summary>
internal sealed class RoomData(BattleConnectData data, Action<RoomEventData> raise) : IDisposable
{
    private const int JOIN_TIMEOUT_SEC = 10;

    private BattleWebSocketChannel? channel;
    private Timer? joinTimeout;

    public long RoomId => data.RoomId;

    /// <summary>
    /// Call it once for a channel, as a second call would add the handlers again and raise events
    /// twice.
    /// </summary>
    public void Listen(BattleWebSocketChannel joined)
    {
        // Set before the handlers are added, because TakeOwnBattleId relies on it being non-null.
        channel = joined;
        channel.OnRoomJoin += TakeOwnBattleId;
        channel.OnJoinWait += OnJoinWait;
        channel.OnJoinReady += OnJoinReady;
        channel.OnDeckSelectWait += message => raise(new RoomEventData(RoomEvent.DeckSelectWait, message));
        channel.OnDeckSelectReady += OnDeckSelectReady;
        channel.OnGuestQuit += OnGuestQuit;
    }

    /// <summary>
    /// A timer left running would still leave the room and show the error later.
    /// </summary>
    public void Dispose() => joinTimeout?.Dispose();

    private static bool IsOwn(string? openId) => openId == GameDatabase.Player.OpenID;

    private static void CloseRoomDialog() => UIManager.Instance?.FrontDialogManager?.CloseActiveScreen();

    /// <summary>
    /// Leaves first, then restarts the engine through the notice's callback.
    /// </summary>
    private static void OnJoinTimeout()
    {
        BattleConnectManager.Leave();
        BattleDialogs.Notice("Error/error_return_top_title", Localization.Get("Error/battle_hard_reconnect_faild"), () => GameEngineRestarter.Restart(EngineRestartType.ErrorRestart));
    }

    /// <summary>The player can send as soon as they know their id in this battle.</summary>
    private void TakeOwnBattleId(ReceiveBaseData message)
    {
        // Players are keyed by the battle id as text: ActionUserId 2 looks up "2". A missing list
        // or player gives null.
        var id = $"{message.ActionUserId}";
        var openId = message switch
        {
            JoinRoomReceiveData room => room.Players?.GetValueOrDefault(id)?.PlayerOpenId,
            GameStartReceiveData start => start.Players?.GetValueOrDefault(id)?.PlayerOpenId,
            ReconnectStartReceiveData start => start.Players?.GetValueOrDefault(id)?.PlayerOpenId,
            _ => null,
        };
        // The message may be about the opponent; the handler then stays subscribed and waits for
        // the next one.
        if (!IsOwn(openId))
            return;
        RequestBuilder.SetBattleRequestBuilder(new BattleRequests(channel!, message.ActionUserId, RoomId));
        // One match is enough, so later join messages do not replace the request builder.
        channel!.OnRoomJoin -= TakeOwnBattleId;
    }

    private void OnJoinWait(JoinRoomReceiveData message)
    {
        // A repeated JoinWait restarts the count instead of leaving two timers running.
        joinTimeout?.Dispose();

        // The host of a private room waits as long as they like.
        if (data.BattleType != BattleType.VersusPrivate)
            joinTimeout = Timer.After(JOIN_TIMEOUT_SEC, OnJoinTimeout, BattleConnectManager.Instance, realTime: true);
        raise(new RoomEventData(RoomEvent.JoinWait, message));
    }

    private void OnJoinReady(JoinRoomReceiveData message)
    {
        // The opponent is here, so the timeout must not fire any more.
        joinTimeout?.Dispose();
        if (message.AllowSelect == AllowSelect.No || data.BattleType is BattleType.VersusFree or BattleType.VersusRate)
        {
            // Free and rated battles, and rooms without a choice, accept at once with no dialog.
            SelectDeck(JoinAllow.OK);
        }
        else if (IsOwn(message.Players?.GetValueOrDefault($"{message.HostUserId}")?.PlayerOpenId))
        {
            // The host decides: either answer sends the deck, with OK or NG beside it.
            BattleConnectManager.ShowAllowJoinDialog(() => SelectDeck(JoinAllow.OK), () => SelectDeck(JoinAllow.NG), message.GuestName?.Text ?? "", message.GuestLevel);
        }
        else
        {
            // The guest has nothing to decide, so they accept at once and wait behind a dialog for
            // the host.
            BattleConnectManager.ShowWaitJoinDialog();
            SelectDeck(JoinAllow.OK);
        }

        // Raised after the dialogs are opened, because PrivateBattleConnect releases its screen
        // mask on this event.
        raise(new RoomEventData(RoomEvent.JoinReady, message));
    }

    /// <summary>
    /// Sends nothing while RequestBuilder.Battle is null.
    /// </summary>
    private void SelectDeck(JoinAllow joinAllow) => RequestBuilder.Battle?.SelectDeck(data.DeckId, joinAllow);

    private void OnDeckSelectReady(GameStartReceiveData message)
    {
        CloseRoomDialog();
        raise(new RoomEventData(RoomEvent.DeckSelectReady, message));
    }

    private void OnGuestQuit(ReturnWaitJoinReceiveData message)
    {
        SoundUtils.PlaySE.Cancel();
        CloseRoomDialog();
        // Listeners hear of it before the room is left below.
        raise(new RoomEventData(RoomEvent.GuestQuit, message));
        if (BattleManager.Instance is not null || TransitionManager.Instance is { IsTransitioning: true })
            BattleDialogs.Notice("System/disconnect_title", Localization.Get("System/battle_guest_quit"), BattleManager.LeaveToTop);
        BattleConnectManager.Leave();
    }
}
