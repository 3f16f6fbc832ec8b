/*
 * Runs the message exchange around one battle. A member who enters gets an introduction; once
 * every person has answered GameStart, and then BattleReady, Begin starts the battle, which from
 * then on gets the codes that Receive does not handle itself. Send numbers each message, links it
 * to the one before and keeps it in Told, from which Resume builds the replay for a member who
 * enters later. Seats stay the same for the life of the room, while members come and go with Enter
 * and Exit.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>
/// Where a battle is held. The room brings its players from the choice of decks to the first step, keeps the chain of messages unbroken,
/// and takes back those who had lost the connection.
/// </summary>
internal sealed class Room(long id, IReadOnlyList<Seat> seats, IBattle battle, World world)
{
    private const int GameStart = 1;
    private const int BattleReady = 2;
    private const int RequestDisconnect = 90;
    private const int CheckHeartbeat = 96;
    private const int Emote = 131;
    private const int PlacingStart = 1001;
    private const int Reconnect = 1091;

    private const int Ready = 0;
    private const int Waiting = 1;
    private const int HeartbeatSeconds = 5;

    private readonly List<Member> members = [];
    private readonly HashSet<Seat> readySeats = [];
    /// <summary>
    /// The number of the last message from Send, 0 before the first. Answers are checked against
    /// it.
    /// </summary>
    private int lastTransaction;
    private bool hasBegun;

    public long Id => id;

    public IReadOnlyList<Seat> Seats => seats;

    /// <summary>All that was told since the players chose their decks.</summary>
    public List<(BattleMessage Message, JsonObject Payload)> Told { get; } = [];

    public Seat? FindSeat(int playerId) => seats.FirstOrDefault(seat => !seat.IsComputer && seat.PlayerId == playerId);

    public void Enter(Member member)
    {
        members.Add(member);
        var seat = FindSeat(member.PlayerId)!;
        // This goes to one member only and carries no transaction number, so the chain of the
        // others is not disturbed.
        var place = new BattleMessage(hasBegun ? Reconnect : GameStart, "", hasBegun ? Resume() : Introduce()) { Actor = seat.Number };
        member.Send(Compose(place, Waiting, null));
    }

    public void Exit(Member member) => members.Remove(member);

    public void Receive(Member member, JsonElement payload)
    {
        var seat = FindSeat(member.PlayerId)!;
        var code = payload.GetProperty("action_code").GetInt32();
        if (payload.GetProperty("room_id").GetInt64() != id || payload.GetProperty("user_id").GetInt32() != seat.Number)
            throw Refuse($"{seat.Name} sends {code} as somebody else");
        // Leaves before the check of the transaction, so this request is accepted even with an old
        // number.
        if (code is RequestDisconnect)
            return;
        // A message may leave the number out. If it gives one, it must be that of the latest
        // message, so a late answer to an earlier step is refused.
        if (payload.TryGetProperty("transaction_id", out var answered) && answered.GetInt32() != lastTransaction)
            throw Refuse($"{seat.Name} answers {answered} with {code}, but the last message was {lastTransaction}");

        switch (code)
        {
            // Once the battle has begun, this code and BattleReady no longer match here and go to
            // the battle instead.
            case GameStart when !hasBegun:
                Mark(seat, () => Send(new BattleMessage(GameStart, "", Introduce()) { Answer = BattleReady }));
                break;
            case BattleReady when !hasBegun:
                Mark(seat, Begin);
                break;
            case CheckHeartbeat:
                member.Send(AnswerHeartbeat(seat));
                break;
            case Emote:
                // Bypasses Send: an emote gets no number, is not kept in Told and so is not
                // replayed after a reconnection.
                SendAll(new { _status = new { action_code = Emote, result = 0 }, action_user_id = seat.Number, emote_id = payload.GetProperty("emote_id").GetInt32() });
                break;
            default:
                battle.OnMessage(this, seat, code, payload);
                break;
        }
    }

    /// <summary>Tells all players the next message of the battle.</summary>
    public void Send(BattleMessage message)
    {
        // The count goes up before Compose reads it. The first message is number 1 and names no
        // predecessor; the second is number 2 and names 1.
        var previous = lastTransaction++;
        var payload = Compose(message, Ready, previous);
        Told.Add((message, payload));
        if (message.IsAfterGap)
        {
            // Only the games get the altered link. Message 8 is sent with 1007 as its predecessor,
            // while the copy in Told keeps 7. Without the clone, the change would show up in
            // replays too.
            payload = (JsonObject)payload.DeepClone();
            payload["_status"]!["previous_transaction_id"] = previous + 1000;
        }

        SendAll(payload);
    }

    /// <summary>Notes that a game broke the contract, and makes what its message is refused with.</summary>
    public Refusal Refuse(string reason)
    {
        // The refusal is returned and not thrown, so callers have to throw it themselves.
        world.Log($"Room {id}: {reason}");
        return new Refusal(ResultCode.Refused);
    }

    /// <summary>Goes on as soon as all players have said the same.</summary>
    private void Mark(Seat seat, Action goOn)
    {
        // A set, so a seat that repeats itself counts once. Computers are not waited for: against
        // one, a single person is enough.
        readySeats.Add(seat);
        if (readySeats.Count < seats.Count(one => !one.IsComputer))
            return;
        // Emptied before going on, because the same set counts the answers of the next round.
        readySeats.Clear();
        goOn();
    }

    private void Begin()
    {
        // From here on, whoever enters gets Reconnect with a replay instead of GameStart.
        hasBegun = true;
        foreach (var seat in seats)
            Send(new BattleMessage(BattleReady, "PlacingStep") { Actor = seat.Number });
        battle.Begin(this);
    }

    private object Introduce() => new
    {
        players = seats.ToDictionary(seat => $"{seat.Number}", battle.Describe),
        profile = new { players = seats.ToDictionary(seat => $"{seat.Number}", seat => new { user_name = new { ja = seat.Name, en = seat.Name, zh = seat.Name }, level = 1 }) },
    };

    /// <summary>Only what has happened since the turn began has to be played again.</summary>
    private JsonObject Resume()
    {
        var place = JsonSerializer.SerializeToNode(Introduce())!.AsObject();
        // The last PlacingStart marks the turn. With codes 1, 2, 2, 1001, 1091 and 1001 told, the
        // replay starts at index 5. If there is none yet, the search gives -1 and everything is
        // replayed.
        var turn = Math.Max(0, Told.FindLastIndex(told => told.Message.Code == PlacingStart));
        // A JSON node can have only one parent, so the kept payloads are cloned and stay usable
        // for the next reconnection.
        place["last_response"] = new JsonArray([.. Told.Skip(turn).Select(told => told.Payload.DeepClone())]);
        return place;
    }

    private object AnswerHeartbeat(Seat seat) => new
    {
        _status = new { action_code = CheckHeartbeat, result = 0 },
        online = true,
        interval = HeartbeatSeconds,
        action_user_id = seat.Number,
        player_online = seats.ToDictionary(one => $"{one.Number}", one => one.IsComputer || members.Exists(member => member.PlayerId == one.PlayerId)),
    };

    private void SendAll(object payload) => members.ForEach(member => member.Send(payload));

    /// <param name="message">The message.</param>
    /// <param name="clientStatus">Whether the games act.</param>
    /// <param name="previous">The message before it; nothing for what stands outside the chain.</param>
    private JsonObject Compose(BattleMessage message, int clientStatus, int? previous)
    {
        var status = new JsonObject { ["action_code"] = message.Code, ["result"] = 0 };
        if (previous is not null)
            status["transaction_id"] = lastTransaction;
        // False for null as well as for 0, so neither messages outside the chain nor the very
        // first one name a predecessor.
        if (previous > 0)
            status["previous_transaction_id"] = previous;
        var payload = new JsonObject
        {
            ["_status"] = status,
            ["client_status"] = clientStatus,
            ["action_user_id"] = message.Actor,
            ["open_id"] = seats.First(seat => seat.Number == message.Actor).OpenId,
            ["server_timestamp"] = JsonValue.Create(world.Time.GetServerTime()),
            ["battle"] = new JsonObject { ["turn"] = 1, ["next_phase"] = message.NextPhase, ["next_step"] = message.NextStep, ["time"] = 0 },
        };
        // The body's keys are laid over the envelope, so one with the same name replaces the value
        // set above. A message without a body adds nothing.
        foreach (var (key, value) in JsonSerializer.SerializeToNode(message.Body)?.AsObject() ?? [])
            payload[key] = value?.DeepClone();
        return payload;
    }
}
