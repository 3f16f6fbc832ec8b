/*
 * StartLoading reads the values that RoomEntryScreen.OpenLobby stored, connects to the room and
 * subscribes to its events. Loading finishes only when the first JoinWait or JoinReady arrives,
 * through OnJoin. Later events keep the player list and the count up to date, while a kick or a
 * lost connection calls OnClickHome. The subscriptions last until the screen is destroyed, and
 * derived screens can extend the steps for JoinReady and DeckSelectWait.
 */
using Brannock.ScreenManagement;
using Engine;
using R3;
using Requests;

/// <summary>Enters a private room with the active deck, and lists who comes and who is ready.</summary>
public class RoomLobbyAutoJoinScreen : RoomTestScreen
{
    [Fill] private Label RoomNumberText, RoomPeopleCountText;
    [Fill] private RoomPlayerList PlayerList;
    private IDisposable? subscriptions;

    protected bool IsHost { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
        var roomNumber = screenData.GetValue<long>(RoomTestKeys.RoomId);
        var (token, url) = (screenData.GetValue<string>(RoomTestKeys.Token) ?? "", screenData.GetValue<string>(RoomTestKeys.Url) ?? "");
        IsHost = screenData.GetValue<bool>(RoomTestKeys.IsHost);
        RoomNumberText.Text = $"部屋番号: {roomNumber}";
        // Deck id 0 is sent when no deck is active.
        BattleConnectManager.Connect(new BattleConnectData(roomNumber, token, BattleType.VersusPrivate, url, GameDatabase.DeckList.ActiveDeck?.ID ?? 0), null, true);
        // Combined into one handle, so that OnDestroyed can end them together; a listener left
        // behind would act on a destroyed screen.
        subscriptions = Disposable.Combine(
            BattleConnectManager.RoomEventListener<JoinRoomReceiveData>(RoomEvent.JoinWait, message => OnJoin(message!)),
            BattleConnectManager.RoomEventListener<JoinRoomReceiveData>(RoomEvent.JoinReady, message => OnJoinReady(message!)),
            BattleConnectManager.RoomEventListener<GameStartReceiveData>(RoomEvent.DeckSelectWait, message => OnDeckSelectWait(message!)),
            BattleConnectManager.RoomEventListener<ReturnWaitJoinReceiveData>(RoomEvent.GuestQuit, message => OnGuestQuit(message!)),
            BattleConnectManager.RoomEventListener(RoomEvent.MyKicked, OnClickHome),
            BattleConnectManager.RoomEventListener(RoomEvent.Disconnected, OnClickHome));
    }

    /// <summary>
    /// An override must call the base or OnJoin's work is lost: the list, the count and the end of
    /// loading.
    /// </summary>
    protected virtual void OnJoinReady(JoinRoomReceiveData message) => OnJoin(message);

    protected virtual void OnDeckSelectWait(GameStartReceiveData message) => PlayerList.Ready(message.ActionUserId);

    protected override void OnDestroyed() => subscriptions?.Dispose();

    private void OnJoin(JoinRoomReceiveData message)
    {
        // Without a player list, only the sender is added. JoinWait and JoinReady both come here,
        // so AddPlayer can receive an id that it was given before.
        foreach (var id in message.Players?.Keys.Select(int.Parse) ?? [message.ActionUserId])
            PlayerList.AddPlayer(id, $"Player{id}");
        ShowCount();

        // The lobby's controls are needed before the battle begins.
        BattleConnectManager.HideScreenMask();
        FinishLoading();
    }

    private void OnGuestQuit(ReturnWaitJoinReceiveData message)
    {
        // Whoever the message no longer names has left: with 1 and 2 listed and only "1" named, 2
        // goes and the count reads "1 / 2". A message without players removes everyone. ToList
        // takes a copy first, so that Leave does not alter the collection being walked.
        foreach (var (_, gone) in PlayerList.Players.Where(player => message.Players?.ContainsKey(player.Key) != true).ToList())
            PlayerList.Leave(gone.PlayerId);
        ShowCount();
    }

    private void ShowCount() => RoomPeopleCountText.Text = $"{PlayerList.Players.Count} / 2";
}
