/*
 * Runs one search at a time, from the ticket request through the deck dialog and the lobby's
 * socket and channel to BattleConnectManager.Connect. The field currentRequest says whether the
 * search is still alive, and late callbacks check it before they act. A search that fails or is
 * withdrawn goes through End, which leaves the connection; that disposes of the manager's session,
 * and the session in turn calls Shutdown here. The next search should therefore be started on a
 * freshly fetched BattleConnectManager.Matching.
 */
using Brannock.Network;
using Engine;
using Game.Battle.Connect.Internal;
using Requests;
using Requests.Http;

namespace Game.Battle.Connect;

/// <summary>Finds an opponent for a ranked or free battle: a ticket, the choice of a deck, the wait in the lobby, and then the room.</summary>
public sealed class MatchingBattleConnect
{
    private const double SecondsBetweenJoins = 5;

    /// <summary>For so long the player is shown that somebody was found.</summary>
    private const double SecondsBeforeBattle = 2;

    private MatchingController? currentRequest;
    /// <summary>
    /// Kept from StartMatching, because the room's data is built from it once the lobby reports
    /// success.
    /// </summary>
    private BattleType battleType;

    /// <summary>Repeats the join while the player waits, and then leads into the battle.</summary>
    private Timer? timer;

    public IMatchingRequest? CurrentRequest => currentRequest;

    public bool IsMatching => currentRequest is not null;

    /// <summary>Begins a search, unless one is under way; gives that one then.</summary>
    public IMatchingRequest StartMatching(MatchingType type, BattleType battleType, TimeSpan timeout)
    {
        if (currentRequest is not null)
            return currentRequest;
        var request = currentRequest = new MatchingController(type, timeout);
        this.battleType = battleType;
        // A failed ticket request goes to End and not to AbortMatching, so listeners hear of the
        // error but no matching notice is shown from here.
        new ApiCall(GameUrlBuilder.Matching.Start()) { IsMasked = true, OnFailure = () => End(MatchingAbortReason.Error) }.Send<MatchingStartReceiveData>(ticket =>
            BattleConnectManager.ShowSelectDeckDialog(deckId => ConnectLobby(request, ticket, deckId), () => AbortMatching(MatchingAbortReason.UserAbort)));
        return request;
    }

    /// <summary>Ends the search, and tells the player why unless it was their wish.</summary>
    public void AbortMatching(MatchingAbortReason reason)
    {
        if (!IsMatching)
            return;
        End(reason);
        if (reason == MatchingAbortReason.Timeout)
            BattleDialogs.Notice("Error/matching_timeout_title", Localization.Get("Error/matching_timeout_main"), null);
        else if (reason == MatchingAbortReason.Error)
            BattleDialogs.Notice("Error/matching_error_title", Localization.Get("Error/matching_error_main"), null);
    }

    /// <summary>Forgets the search without a word.</summary>
    public void Shutdown()
    {
        currentRequest = null;
        timer?.Dispose();
    }

    private void End(MatchingAbortReason reason)
    {
        // The request is held in a local because Leave reaches Shutdown, which clears the field.
        // Abort comes last, so listeners hear of the end when the connection has already been
        // left.
        if (currentRequest is not { } request)
            return;
        BattleConnectManager.Leave();
        request.Abort(reason);
    }

    private void ConnectLobby(MatchingController request, MatchingStartReceiveData ticket, int deckId)
    {
        // The deck dialog may be answered after its search has ended or another has begun; the
        // choice then does nothing.
        if (currentRequest != request || NetworkManager.WebSocketServerEvents is not { } events)
            return;
        request.Prepare(deckId);
        // Handlers of an earlier connection must go before the new one opens, or they would answer
        // its events too.
        events.AllRemoveEventListener();
        NetworkManager.WebSocketServer!.Connect(ticket.Token, ticket.Url);
        events.OnConnected += () => JoinLobby(request);
        events.OnDisconnected += (code, reason) =>
        {
            // A shut-out is passed on as the player's own wish only to keep the error notice away,
            // since TellShutOut brings its own message.
            AbortMatching(code == BattleConnectManager.ShutOut ? MatchingAbortReason.UserAbort : MatchingAbortReason.Error);
            if (code == BattleConnectManager.ShutOut)
                BattleManager.TellShutOut(reason);
        };
        events.OnErrorReceived += _ => AbortMatching(MatchingAbortReason.Error);
    }

    private void JoinLobby(MatchingController request)
    {
        var channel = NetworkManager.WebSocketServer!.CreateAndJoinChannel<MatchingWebSocketChannel>(
            MatchingWebSocketChannel.CHANNEL_ID, MatchingWebSocketChannel.CHANNEL_NAME, new() { ["type"] = (int)request.Type });
        if (channel is null)
        {
            AbortMatching(MatchingAbortReason.Error);
            return;
        }

        channel.OnMatchingEvent += OnMatchingEvent;
        // Runs until GoToRoom or Shutdown disposes of it.
        timer = Timer.Every(SecondsBetweenJoins, () => channel.SendJoin(request.Type), BattleConnectManager.Instance);
    }

    private void OnMatchingEvent(MatchingResultEventData result)
    {
        if (currentRequest is not { } request)
            return;
        // Failed means that the lobby found nobody, and is told as a timeout; any status not named
        // here counts as an error.
        if (result.Status == MatchingStatus.Started)
            request.Start();
        else if (result.Status == MatchingStatus.Success)
            GoToRoom(request, new BattleConnectData(result.RoomId, result.Token, battleType, result.Url, request.SelectedDeckId), result.Opponent);
        else
            AbortMatching(result.Status == MatchingStatus.Failed ? MatchingAbortReason.Timeout : MatchingAbortReason.Error);
    }

    private void GoToRoom(MatchingController request, BattleConnectData room, (string Name, int PlateId)? opponent)
    {
        // From here on it does not matter what becomes of the lobby's connection.
        NetworkManager.WebSocketServerEvents!.AllRemoveEventListener();
        NetworkManager.WebSocketServer!.CloseChannel(MatchingWebSocketChannel.CHANNEL_ID);
        timer?.Dispose();
        // The field now holds the wait for the battle, so Shutdown can still call the entry off.
        // It is set before Succeed, so that this also works for a listener that leaves at once.
        // Until Enter runs, IsMatching stays true and StartMatching returns this same request.
        timer = Timer.After(SecondsBeforeBattle, Enter, BattleConnectManager.Instance);
        request.Succeed(opponent);

        void Enter()
        {
            // Cleared before connecting, so the search no longer counts as running once the room
            // is being joined.
            currentRequest = null;
            BattleConnectManager.Connect(room, null, true);
        }
    }
}
