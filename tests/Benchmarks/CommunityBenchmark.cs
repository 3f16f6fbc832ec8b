/*
 * Compares the answer times of two servers, one with 100 players and one with 10,000, over the
 * real web interface. Crowd starts a server on a temporary folder, fills it through Join and signs
 * in the last player. RunAsync sends the same requests to both in turn and judges the ratio of the
 * medians, while MeasureAsync also checks that an answer has the expected length.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Reflection;
using System.Text.Json.Nodes;
using Server;
using Server.Community;
using Server.State;

/// <summary>With 10,000 players and 100,000 reviews a ranking, a search and a page of reviews cost at most twice what they cost with a hundredth of them.</summary>
internal static class CommunityBenchmark
{
    private const double Allowed = 2;
    private const int Rounds = 300;

    /// <summary>Everybody reviews the same few cards, so that these lists grow as much as they can.</summary>
    private const int ReviewsEach = 10;

    public static bool Run() => RunAsync().GetAwaiter().GetResult();

    private static async Task<bool> RunAsync()
    {
        await using var small = await Crowd.GatherAsync(100);
        // With ten reviews from each player this makes 100,000, against 1,000 in the small crowd.
        await using var large = await Crowd.GatherAsync(10_000);
        (string Name, string Path, object Request, string List, int Length)[] calls =
        [
            ("a ranking, from its last place", "ranking/detail/2", new { }, "ranking", 100),
            ("a search", "follow/name/search", new { value = "P0004", offset = 0, limit = 100 }, "users", 10),
            ("the most liked reviews", $"review/card/{small.CardId}/index", new { offset = 0, limit = 10, order = "like", star = 0 }, "reviews", 10),
            ("a filtered page of reviews", $"review/card/{small.CardId}/index", new { offset = 10, limit = 10, order = "latest", star = 2 }, "reviews", 10),
        ];
        var areMet = true;
        // The lengths hold for both crowds: "P0004" fits just P00040 to P00049. The filtered page
        // needs 20 reviews of two stars among 100 players, so more than five possible stars would
        // leave it short. The small crowd's card serves both, as they load the same content.
        foreach (var (name, path, request, list, length) in calls)
        {
            var (few, many) = (new List<double>(), new List<double>());
            // The two servers take turns, so that a busy moment of the machine falls on both.
            for (var i = 0; i < Rounds; i++)
            {
                few.Add(await small.MeasureAsync(path, request, list, length));
                many.Add(await large.MeasureAsync(path, request, list, length));
            }

            var ratio = Median(many) / Median(few);
            areMet &= ratio <= Allowed;
            Console.WriteLine($"{name}: {Median(many):0.00} ms, with a hundredth {Median(few):0.00} ms, {ratio:0.00} of {Allowed}: {(ratio <= Allowed ? "met" : "MISSED")}");
        }

        return areMet;
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);

    /// <summary>A server with so many players besides its residents, and one of them signed in.</summary>
    private sealed class Crowd(GameServer server, string folder) : IAsyncDisposable
    {
        private readonly HttpClient http = new();

        /// <summary>
        /// The first card is among those that Join reviews, so its list holds a review from each
        /// player who joined.
        /// </summary>
        public int CardId => server.World.Tables.Cards.Values.First().BaseId;

        public static async Task<Crowd> GatherAsync(int players)
        {
            var folder = Directory.CreateTempSubdirectory("crowd-").FullName;
            var content = Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == "Content").Value!;
            var server = await GameServer.StartAsync(new GameServerOptions { DataFolder = folder, ContentFolder = content });
            var crowd = new Crowd(server, folder);
            // ToList makes the players join inside the database run, not after it. Points fall
            // from the number of players down to 1, so the last one, who is signed in, has the
            // fewest of the crowd.
            var last = server.World.Database.Run(() => Enumerable.Range(0, players).Select(number => Join(server.World, number, players - number)).ToList())[^1];
            crowd.http.DefaultRequestHeaders.Add("Cookie", $"SESSIONID={server.World.Database.Run(() => server.World.Players.StartSession(last))}");
            return crowd;
        }

        public async Task<double> MeasureAsync(string path, object request, string list, int length)
        {
            var payload = System.Text.Json.JsonSerializer.SerializeToNode(request)!;
            payload["version_info"] = new JsonObject { ["platform_id"] = 2, ["client_version"] = "1.0.0" };
            payload["assetbundle_version"] = 0;
            var start = Stopwatch.GetTimestamp();
            using var response = await http.PostAsJsonAsync(new Uri(server.ApiAddress, path), new JsonObject { ["connect_id"] = 0, ["payload"] = payload });
            // PostAsJsonAsync returns once the whole body has arrived, so the time includes the
            // transfer but not the parsing.
            var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var entries = JsonNode.Parse(await response.Content.ReadAsStringAsync())!["payload"]![list];
            // The list may be a JSON array or an object with an entry for each item. A wrong count
            // throws, or a quick but empty answer would pass as a good time.
            return ((entries as JsonArray)?.Count ?? entries!.AsObject().Count) == length ? time : throw new InvalidOperationException($"{path} lists no {length} entries.");
        }

        public async ValueTask DisposeAsync()
        {
            // The server is stopped before its data folder is deleted from under it.
            http.Dispose();
            await server.DisposeAsync();
            Directory.Delete(folder, true);
        }

        private static Player Join(World world, int number, int points)
        {
            // Five digits keep the names equally long, P00000 to P09999, which the search for ten
            // of them counts on.
            var player = world.Players.Register($"P{number:D5}", "en", out _);
            var (rankings, now) = (world.Community.Rankings, world.Time.GetServerTime());
            rankings.Scores.Add(Ranking.Monthly, rankings.PresentTerm(Ranking.Monthly), player.Id, points);
            foreach (var card in world.Tables.Cards.Values.Select(card => card.BaseId).Distinct().Take(ReviewsEach))
                world.Community.Reviews.Write(player, new Subject(Subject.Card, card), 1 + number % Reviews.MostStars, new Phrase("よいカードです。", "A good card."), null, now);
            return player;
        }
    }
}
