/*
 * Runs 200 two-player battles at once against a server in the same process, and checks that each
 * step arrives and that memory is given back. MeasureAsync has FightAsync play the battle once
 * without pauses, to fill the shared choices and count the steps, once more alone for comparison,
 * and then for all pairs together. FightAsync moves two Game sockets in lockstep, and Game throws
 * on a gap in the numbering, which ends the run. All battles must unfold alike, from the same seed
 * and kind of players, since choices are looked up by side and message number.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;
using Server.Battle;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Tests;

/// <summary>
/// 200 ranked battles at once, each over two sockets: no step is lost, and ended rooms give their memory back. All fight the same battle, whose
/// choices were worked out beforehand, so that only the server is measured.
/// </summary>
internal static class VersusBenchmark
{
    private const int Battles = 200;

    /// <summary>The share of the running battles' memory that may still be held once they have ended.</summary>
    private const double AllowedRest = 0.1;

    /// <summary>Ten times as fast as a game shows its steps.</summary>
    private static readonly TimeSpan timeToShow = TimeSpan.FromMilliseconds(200);

    public static bool Run() => RunAsync().GetAwaiter().GetResult();

    private static async Task<bool> RunAsync()
    {
        var folder = Directory.CreateTempSubdirectory("versus-").FullName;
        var content = Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == "Content").Value!;
        var complaints = new ConcurrentQueue<string>();
        try
        {
            // Disposed when the try block ends, before the finally deletes the folder with its
            // data.
            await using var server = await GameServer.StartAsync(new GameServerOptions { DataFolder = folder, ContentFolder = content, Log = complaints.Enqueue });
            return await MeasureAsync(server, complaints);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static async Task<bool> MeasureAsync(GameServer server, ConcurrentQueue<string> complaints)
    {
        // Makes 400 accounts. The place in a pair is the side, by which FightAsync finds seats and
        // choices.
        var pairs = Enumerable.Range(0, Battles).Select(number => BattleState.Sides.Select(side => server.Prepare(PreparedPlayer.Known, $"P{number}-{side}", "en").OpenId).ToArray()).ToList();
        var choices = new Dictionary<(int Side, int Id), object?>();
        // Writes the choices while no other battle runs. Later fights find their keys there and
        // only read, which a plain Dictionary needs once battles run in parallel.
        var steps = (await FightAsync(server, pairs[0], choices, TimeSpan.Zero)).Count;
        var alone = await FightAsync(server, pairs[0], choices, timeToShow);

        // Taken after the accounts, the choices and two fights, so that what those leave in memory
        // is not charged to the crowd.
        var before = GC.GetTotalMemory(true);
        // One signal per battle, set before its last answer. The wait below also watches the
        // fights themselves, since one that fails early never gives its signal; the second await
        // then throws its error instead of hanging.
        var nearTheEnd = Enumerable.Range(0, Battles).Select(_ => new TaskCompletionSource()).ToList();
        var measured = new TaskCompletionSource();
        var fights = pairs.Select(async (pair, number) =>
        {
            // Starts the battles 10 ms apart: number 0 at once, number 199 after 1,990 ms.
            await Task.Delay(timeToShow * number / Battles * 10);
            // In a battle of 40 steps the last answer has index 39. There it gives its signal and
            // waits for the measurement; earlier answers go straight on.
            return await FightAsync(server, pair, choices, timeToShow, step => step == steps - 1 && nearTheEnd[number].TrySetResult() ? measured.Task : Task.CompletedTask);
        }).ToList();

        // A full collection stops everything, so the battles rest for it before their last answer.
        await await Task.WhenAny(Task.WhenAll(nearTheEnd.Select(battle => battle.Task)), Task.WhenAny(fights).Unwrap());
        // Client and server share the process, so this includes the 400 buffers of the Game
        // sockets, 65,536 bytes each or about 26 MB.
        var held = GC.GetTotalMemory(true) - before;
        // Lets all last answers go together, which is what makes the results arrive at once.
        measured.SetResult();
        var crowded = await Task.WhenAll(fights);
        await Task.Delay(TimeSpan.FromSeconds(2));
        var rest = GC.GetTotalMemory(true) - before;

        var rooms = server.World.Database.Run(() => server.World.Rooms.Count);
        var isWhole = crowded.All(times => times.Count == steps) && complaints.IsEmpty;
        var isFreed = rooms == 0 && rest <= held * AllowedRest;
        // The last time of each battle is the wait for its result, so it is left out here and
        // printed by itself below.
        Console.WriteLine($"from an answer to the next step, one battle: {Describe(alone.SkipLast(1))}; {Battles} battles: {Describe(crowded.SelectMany(times => times.SkipLast(1)))}");
        Console.WriteLine($"{Battles} results at once: the last after {crowded.Max(times => times[^1]):0} ms");
        Console.WriteLine($"{crowded.Sum(times => times.Count)} of {Battles * steps} steps, {complaints.Count} complaints: {(isWhole ? "met" : "MISSED")}");
        Console.WriteLine($"{held / 1e6:0.0} MB while they run, {rest / 1e6:0.0} MB and {rooms} rooms afterwards: {(isFreed ? "met" : "MISSED")}");
        return isWhole && isFreed;
    }

    /// <summary>
    /// Needs at least one time. Of 200 sorted times it gives those at index 100 and 198.
    /// </summary>
    private static string Describe(IEnumerable<double> times)
    {
        var sorted = times.Order().ToList();
        return $"median {sorted[sorted.Count / 2]:0.00} ms, 99th of 100 {sorted[sorted.Count * 99 / 100]:0.00} ms";
    }

    /// <summary>Gives the milliseconds from each step's second answer to the next step. Choices that are not known yet are worked out and kept.</summary>
    private static async Task<List<double>> FightAsync(GameServer server, string[] pair, Dictionary<(int Side, int Id), object?> choices, TimeSpan pause, Func<int, Task>? beforeAnswer = null)
    {
        var world = server.World;
        var match = world.Database.Run(() =>
            world.Rooms.Open(Server.Battle.BattleType.VersusRate, [.. pair.Select((id, side) => Seat.Of(side, world.Players.FindByOpenId(id)!))], terms: new Setup { Seed = 1 }).Match);
        using var first = await Game.JoinAsync(server, match, 0);
        using var second = await Game.JoinAsync(server, match, 1);
        Game[] games = [first, second];
        await Task.WhenAll(games.Select(game => game.BeginAsync()));

        var times = new List<double>();
        while (first.Code != ActionCode.BattleResult)
        {
            await Task.Delay(pause);
            // The count of times is the index of the step about to be answered, starting at 0.
            await (beforeAnswer?.Invoke(times.Count) ?? Task.CompletedTask);
            // Both choices are worked out before either answer goes out, while both sides still
            // stand at the same step.
            foreach (var side in BattleState.Sides.Where(side => !choices.ContainsKey((side, first.Id))))
                choices[(side, first.Id)] = Moves.Choose(server.Battles.Find(pair[side])!, games[side].ReadStep());
            await first.AnswerAsync(choices[(0, first.Id)]);
            var answered = Stopwatch.GetTimestamp();
            // Both sockets must have read equally far: the key was stored under the first one's
            // Id, and a different Id here would not be found.
            await second.AnswerAsync(choices[(1, second.Id)]);
            await second.NextStepAsync();
            times.Add(Stopwatch.GetElapsedTime(answered).TotalMilliseconds);
            // Read after the time is taken. It brings the first socket to the same place in the
            // chain before the next round.
            await first.NextStepAsync();
        }

        return times;
    }

    /// <summary>One seat's socket. Of a message it reads no more than its place in the chain.</summary>
    private sealed class Game(Match match, Seat seat) : IDisposable
    {
        private readonly ClientWebSocket socket = new();
        /// <summary>
        /// Holds one message at a time, of up to 65,536 bytes. Each receive writes over the last,
        /// so ReadStep has to come before the next one.
        /// </summary>
        private readonly byte[] buffer = new byte[1 << 16];
        private int length;

        /// <summary>Of the last message in the chain.</summary>
        public int Id { get; private set; }

        /// <inheritdoc cref="Id"/>
        public int Code { get; private set; }

        /// <summary>
        /// The seat must hold a player, whose token opens the socket. One message is read after
        /// joining and its content ignored; BeginAsync goes on from there.
        /// </summary>
        public static async Task<Game> JoinAsync(GameServer server, Match match, int side)
        {
            var game = new Game(match, match.Seats[side]);
            var token = server.World.Channels.IssueToken(match.Seats[side].PlayerId!.Value);
            await game.socket.ConnectAsync(new UriBuilder(new Uri(server.Address, "socket/websocket")) { Scheme = "ws", Query = $"token={token}" }.Uri, default);
            await game.SendAsync("phx_join", []);
            await game.ReceiveAsync();
            return game;
        }

        /// <summary>
        /// Reads a step between the two messages, because each message carries the Id of the last
        /// step read. The steps up to PlacingStart are passed without an answer.
        /// </summary>
        public async Task BeginAsync()
        {
            await SendAsync(ActionCode.GameStart, new { deck_id = 1, allow_join = 0 });
            await NextStepAsync();
            await SendAsync(ActionCode.BattleReady, null);
            while (Code != ActionCode.PlacingStart)
                await NextStepAsync();
        }

        public Task AnswerAsync(object? choice) => SendAsync(Moves.AnswerTo(Code), choice);

        public JsonNode ReadStep() => JsonNode.Parse(buffer.AsSpan(0, length))!["payload"]!;

        /// <exception cref="InvalidDataException">A message is missing before it.</exception>
        public async Task NextStepAsync()
        {
            while (true)
            {
                await ReceiveAsync();
                using var frame = JsonDocument.Parse(buffer.AsMemory(0, length));
                // Messages without a transaction_id stand outside the chain and are skipped.
                if (!frame.RootElement.GetProperty("payload").TryGetProperty("_status", out var status) || status.FindNumber("transaction_id") is not { } id)
                    continue;
                // After 4 only 5 passes; a 6 or a second 4 throws.
                if (id != ++Id)
                    throw new InvalidDataException($"Room {match.Id} sends {id} in place of {Id}.");
                Code = (int)status.FindNumber("action_code")!;
                return;
            }
        }

        public void Dispose() => socket.Dispose();

        private async Task ReceiveAsync()
        {
            // Holds for one whole message. A silent server thus ends the fight with a
            // cancellation.
            using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(30));
            length = 0;
            // The default part is not the end of a message, so at least one is read. Each goes
            // behind those before it: 4,096 and 100 bytes give a length of 4,196.
            for (ValueWebSocketReceiveResult part = default; !part.EndOfMessage; length += part.Count)
                part = await socket.ReceiveAsync(buffer.AsMemory(length), timeout.Token);
        }

        private Task SendAsync(int code, object? body)
        {
            // A null body is sent as an empty object. The four fields are set afterwards and
            // replace any of the same name.
            var payload = JsonSerializer.SerializeToNode(body ?? new { })!.AsObject();
            (payload["action_code"], payload["user_id"], payload["room_id"], payload["transaction_id"]) = (code, seat.Number, match.Id, Id);
            return SendAsync("send_message", payload);
        }

        private Task SendAsync(string name, JsonObject payload) =>
            socket.SendAsync(JsonSerializer.SerializeToUtf8Bytes(new { topic = $"rooms:{match.Id}", @event = name, @ref = "1", payload }), WebSocketMessageType.Text, true, default);
    }
}
