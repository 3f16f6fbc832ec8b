using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Api;
using Server.State;

namespace Server.Battle.Wire;

/// <summary>The keys that all battle messages share.</summary>
internal static class Envelopes
{
    /// <summary>Afternoon, evening and night follow each other turn by turn.</summary>
    private const int TimesOfDay = 3;

    /// <summary>A message outside the chain.</summary>
    /// <param name="about">Whose step or news it is.</param>
    public static JsonObject Make(TimeProvider time, int code, Seat about, ClientStatus status = ClientStatus.Ready, object? body = null)
    {
        var message = new JsonObject
        {
            ["_status"] = new JsonObject { ["action_code"] = code, ["result"] = 0 },
            ["client_status"] = (int)status,
            ["action_user_id"] = about.Number,
            ["server_timestamp"] = time.GetServerTime(),
        };
        var keys = body is null ? [] : Write(body).AsObject();
        var entries = keys.ToList();
        keys.Clear();
        foreach (var entry in entries)
            message[entry.Key] = entry.Value;
        return message;
    }

    /// <summary>Says where the battle stands.</summary>
    public static JsonObject At(this JsonObject message, BattleMessage step, int? turn = null)
    {
        turn ??= step.Turn;
        message["battle"] = Write(new
        {
            turn,
            current_phase = step.NextPhase,
            current_step = step.NextStep,
            next_phase = step.NextPhase,
            next_step = step.NextStep,
            time = (turn - 1) % TimesOfDay,
        });
        return message;
    }

    /// <param name="previous">The id that the game has stored; none at the beginning of its chain.</param>
    public static JsonObject Chain(this JsonObject message, int id, int? previous)
    {
        message["_status"]!["transaction_id"] = id;
        if (previous is not null)
            message["_status"]!["previous_transaction_id"] = previous;
        return message;
    }

    public static JsonNode Write(object value) => JsonNode.Parse(Contract.Write(value))!;

    /// <summary>A text as the contract has it in battles. There is no Chinese.</summary>
    public static object Text(Phrase phrase) => new { ja = phrase.Japanese, en = phrase.English, zh = phrase.English };

    /// <summary>The whole number under a key of what a game has sent; none for anything else.</summary>
    public static long? FindNumber(this JsonElement payload, string key) =>
        payload.ValueKind == JsonValueKind.Object && payload.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out var number)
            ? number
            : null;
}
