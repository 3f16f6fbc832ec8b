using System.Text.Json.Nodes;
using Server.Battle.Wire;
using Server.State;

namespace Server.Battle;

/// <summary>
/// Writes a battle's messages for one seat, read by who sits there or by who watches from it. They are chained by transaction ids that follow from the step alone,
/// so that they stay the same after a restart.
/// </summary>
internal sealed class Narrator(World world, Match match, IBattle battle, Seat seat, int readerId)
{
    /// <summary>The start and the opponent's ready mark come before step 0.</summary>
    public const int StartId = 1;
    public const int ReadyId = 2;

    private static readonly BattleMessage beginning = new(ActionCode.GameStart, "PlacingStep") { NextPhase = "PlacingPhase" };

    /// <summary>The id of the last message in the chain.</summary>
    public int? LastId { get; private set; }

    public Seat Seat => seat;

    public static int IdOf(int step) => ReadyId + 1 + step;

    public static int StepOf(int id) => id - IdOf(0);

    public JsonObject Start() => Chain(Make(ActionCode.GameStart, seat, Introduce(0, _ => true)).At(beginning, battle.Before(0).Turn), StartId);

    /// <summary>The game's own mark is its first step; were both sent before it, the second would reach its phase as an unknown event.</summary>
    public JsonObject OpponentReady() => Chain(Make(ActionCode.BattleReady, match.OpponentOf(seat), status: ClientStatus.Waiting).At(beginning), ReadyId);

    public JsonObject Step(int step)
    {
        var message = battle.Tell(step);
        return Compose(step, message, message.Log);
    }

    /// <summary>Shows the game that its answer has arrived and that it waits for the other player.</summary>
    public JsonObject Wait(int step)
    {
        var message = battle.Tell(step);
        return Make(message.Answer!.Value, seat, status: ClientStatus.Waiting).At(message);
    }

    /// <summary>
    /// The board before an unanswered step and that step. After an answered one it is the board after it, and the game hears of the step only to know what it
    /// waits in. Either way no move is applied twice.
    /// </summary>
    public JsonObject Resume(int step, bool isAnswered, Func<Seat, bool> isOnline)
    {
        var message = battle.Tell(step);
        var shown = isAnswered ? step + 1 : step;
        var resume = Make(ActionCode.Reconnect, seat, Introduce(shown, isOnline)).At(message, battle.Before(shown).Turn);
        resume["last_response"] = new JsonArray([Compose(step, message, battle.Log(step)), .. isAnswered ? [Wait(step)] : Array.Empty<JsonNode>()]);
        return resume;
    }

    private JsonObject Compose(int step, BattleMessage message, IEnumerable<LogLine> log)
    {
        var actor = match.Seats.FirstOrDefault(one => one.Number == message.Actor) ?? seat;
        var payload = Make(message.Code, actor, message.Body).At(message);
        payload["battle_history"] = Envelopes.Write(log.Select(line => readerId == seat.PlayerId ? line.ForPlayer() : line.ForSpectator(seat, match.OpponentOf(seat))));
        return Chain(payload, IdOf(step));
    }

    private object Introduce(int step, Func<Seat, bool> isOnline) =>
        new { players = PlayerRecords.Of(match, battle.Seen(step, seat.Side), isOnline), profile = world.Rooms.Introduce(match, readerId) };

    private JsonObject Make(int code, Seat actor, object? body = null, ClientStatus status = ClientStatus.Ready)
    {
        var message = Envelopes.Make(world.Time, code, actor, status, body);
        message["open_id"] = actor.OpenId;
        return message;
    }

    private JsonObject Chain(JsonObject message, int id)
    {
        message.Chain(id, LastId);
        LastId = id;
        return message;
    }
}
