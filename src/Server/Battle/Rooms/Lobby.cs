/*
 * Brings the players of a match together and then hands the match to Rooms.Begin. Enter and Exit
 * track who is connected, Receive takes each person's start message with their deck, and once all
 * have agreed the battle takes this lobby's place under the same number. Match is replaced by a
 * new one as a guest or a deck is added. At most one timer runs; whether it closes the lobby or
 * dismisses the guest depends on the stage.
 */
using System.Text.Json;
using Server.Battle.Wire;
using Server.Cards;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>A room before its battle: it waits until all persons are there and have sent their decks. In a private one the host may turn a guest away.</summary>
internal sealed class Lobby(World world, Match match) : IRoom
{
    private const int Host = 0;
    private const int TurnedAway = 1;

    /// <summary>Matched players come at once, a host after choosing a deck, and a guest waits for the host's answer.</summary>
    private static readonly TimeSpan timeToMeet = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan timeToHost = TimeSpan.FromMinutes(30);
    private static readonly TimeSpan timeToAccept = TimeSpan.FromSeconds(60);

    private readonly Dictionary<int, Member> present = [];
    /// <summary>
    /// Sides whose start message was accepted. It is emptied when somebody leaves, so that whoever
    /// stays must agree again.
    /// </summary>
    private readonly HashSet<int> agreed = [];
    private IDisposable? timeout;

    public Match Match { get; private set; } = match;

    /// <summary>The host is there, and nobody else.</summary>
    public bool AwaitsGuest => HasFreeSeat && present.ContainsKey(Host);

    private bool HasFreeSeat => Match.Seats.Count == 1;

    private bool IsPrivate => Match.Type == BattleType.VersusPrivate;

    private bool IsComplete => !HasFreeSeat && Match.Persons.All(seat => present.ContainsKey(seat.Side));

    /// <summary>A versus lobby that its players never come to is closed after a while.</summary>
    public void Open()
    {
        if (Match.IsVersus)
            Limit(IsPrivate ? timeToHost : timeToMeet, Close);
    }

    /// <summary>Gives the free seat to a guest, who gives up whatever they were in and then joins the topic.</summary>
    public void Seat(Seat guest)
    {
        if (guest.IsPerson)
            world.Rooms.Quit(guest.PlayerId!.Value);
        world.Rooms.Guard(Match.Id);
        Match = Match.With(guest);
        Limit(timeToAccept, DismissGuest);
    }

    public void Enter(Member member, Seat seat)
    {
        present[seat.Side] = member;
        // Once the host is there alone, the half hour is over and the lobby lasts until they
        // leave. When a guest enters this is false, so their 60 seconds run on.
        if (AwaitsGuest)
            timeout?.Dispose();
        TellWhoIsThere();
    }

    public void Exit(Member member)
    {
        // An older connection that a newer one has replaced, or a guest already dismissed, must
        // not empty the seat.
        if (Match.FindPerson(member.PlayerId) is not { } seat || present.GetValueOrDefault(seat.Side) != member)
            return;
        present.Remove(seat.Side);
        agreed.Clear();
        if (IsPrivate)
            GiveUp(seat);
        else
            TellWhoIsThere();
    }

    public void Receive(Member member, Seat seat, int code, JsonElement payload)
    {
        if (code == ActionCode.NpcInvite && AwaitsGuest)
            InviteResident(payload);
        if (code != ActionCode.GameStart || !IsComplete || agreed.Contains(seat.Side))
            return;
        if (IsPrivate && seat.Side == Host && payload.FindNumber("allow_join") == TurnedAway)
        {
            DismissGuest();
            return;
        }

        if (seat.NeedsDeck && !TrySeatDeck(seat, payload.FindNumber("deck_id")))
        {
            world.Log($"Room {Match.Id}: seat {seat.Number} has no deck that is ready for battle: {payload}");
            member.Send(Envelopes.Make(world.Time, ActionCode.RoomDataLost, seat));
            return;
        }

        // With two persons the first makes 1 of 2 and is told to wait, and the second makes 2 of 2
        // and starts the battle. Where the other seat is no person's, the only one present starts
        // it at once.
        agreed.Add(seat.Side);
        if (agreed.Count < present.Count)
        {
            member.Send(Envelopes.Make(world.Time, ActionCode.GameStart, seat, ClientStatus.Waiting));
            return;
        }

        // Stopped first, or it could later close a lobby whose match is already being fought.
        // Begin stores the battle's room under the same number, so no Remove is needed here.
        timeout?.Dispose();
        world.Rooms.Begin(Match, present.Values);
    }

    public void GiveUp(Seat seat)
    {
        // A guest in a private lobby only frees their seat, and the lobby stays open for the next.
        // When the host goes, the guest is sent back first and then the lobby closes. A matched
        // lobby closes with either player.
        if (IsPrivate)
            DismissGuest();
        if (IsPrivate && seat.Side != Host)
            return;

        present.Remove(seat.Side);
        Close();
    }

    public void Abort() => SendToAll(seat => Envelopes.Make(world.Time, ActionCode.RoomDataLost, seat));

    /// <summary>Whoever is left is told that they wait in vain, and their game goes back by itself.</summary>
    private void Close()
    {
        SendToAll(seat => Envelopes.Make(world.Time, ActionCode.RoomWait, seat, ClientStatus.Waiting, new { players = Describe([seat]) }));
        timeout?.Dispose();
        world.Rooms.Remove(this);
    }

    private void Limit(TimeSpan time, Action onTimeUp)
    {
        timeout?.Dispose();
        timeout = world.Timers.After(time, () =>
        {
            // A timer does not come through RoomTopic, which guards the room for messages, so it
            // is done here before anything changes.
            world.Rooms.Guard(Match.Id);
            onTimeUp();
        });
    }

    /// <summary>The one with that open id, or else one of the host's rank.</summary>
    private void InviteResident(JsonElement payload)
    {
        var named = payload.TryGetProperty("npc_id", out var id) ? world.Players.FindByOpenId(id.ToString()) : null;
        var resident = named is { IsResident: true } ? named : world.Arena.FindPeer(world.Players.Find(Match.Seats[Host].PlayerId!.Value)!);
        // Seat also starts the 60 seconds, within which the host has to start the battle or the
        // resident is dismissed.
        Seat(world.Arena.SeatResident(1, resident));
        TellWhoIsThere();
    }

    private bool TrySeatDeck(Seat seat, long? deckId)
    {
        if (world.Documents.Load<DeckList>(seat.PlayerId!.Value).Decks.Find(deck => deck.Id == deckId) is not { IsBattleReady: true } deck)
            return false;
        Match = Match.With(seat.WithDeck(deck, world.Tables));
        return true;
    }

    private void DismissGuest()
    {
        if (HasFreeSeat)
            return;
        var host = Match.Seats[Host];
        SendToAll(seat => Envelopes.Make(world.Time, ActionCode.ReturnRoomJoin, seat, ClientStatus.Waiting, new { players = Describe([host]) }));
        // This comes after the message, so that the guest hears it too, and before Seats shrinks
        // to one: SendToAll looks up Seats[side], and side 1 would then be out of range.
        present.Remove(Match.OpponentOf(host).Side);
        agreed.Clear();
        timeout?.Dispose();
        Match = Match with { Seats = [host] };
    }

    private void TellWhoIsThere()
    {
        var guest = IsPrivate && IsComplete ? Match.Seats[^1] : null;
        var body = new
        {
            players = Describe(Match.Seats.Where(seat => !seat.IsPerson || present.ContainsKey(seat.Side))),
            allow_select = guest is null ? 0 : 1,
            host_user_id = Match.Seats[Host].Number,
            guest_level = guest?.Level,
            guest_name = guest is null ? null : Envelopes.Text(guest.Name),
        };
        SendToAll(seat => Envelopes.Make(world.Time, ActionCode.RoomWait, seat, IsComplete ? ClientStatus.Ready : ClientStatus.Waiting, body));
    }

    private static object Describe(IEnumerable<Seat> seats) =>
        seats.ToDictionary(seat => seat.Key, seat => new { open_id = seat.OpenId, user_name = seat.Name.English, player_battle_id = seat.Key });

    private void SendToAll(Func<Seat, object> compose)
    {
        foreach (var (side, member) in present)
            member.Send(compose(Match.Seats[side]));
    }
}
