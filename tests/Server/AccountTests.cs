/*
 * Checks over real HTTP how accounts are made, kept, moved between devices and credited with
 * invitations, and which requests the server turns away at its door. Each test starts its own
 * server and speaks to it through TestClient. CallAsync is used where the payload matters and
 * AnswerAsync where the result code of a refusal does. What a client remembers of its identity
 * changes through Take, so a test decides by calling it, or by leaving it out, which session is
 * sent next.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Server.Tests;

public sealed class AccountTests
{
    [Fact]
    public async Task An_account_outlives_the_server_and_only_its_device_gets_in()
    {
        await using var server = await TestServer.StartAsync();
        var mira = await TestClient.RegisterAsync(server, "ミラ", "ja");
        // Twenty registrations run at once, so ids handed out under contention must still differ:
        // 20 of these and the first player make 21 distinct ones.
        var others = await Task.WhenAll(Enumerable.Range(0, 20).Select(i => TestClient.RegisterAsync(server, $"Jon {i}")));
        Assert.Equal(21, others.Append(mira).DistinctBy(player => player.OpenId).Count());

        await server.RestartAsync();
        Assert.Equal("ミラ", (string)(await mira.CallAsync("home/index"))["user_profile"]!["name"]!);

        // The session has to be kept before Take replaces it, since the check below needs one that
        // was valid and has been superseded.
        var before = mira.Session;
        mira.Take(await mira.CallAsync("session/start", new { client_id = mira.ClientId, session_id = (string?)null }));
        Assert.Equal("ミラ", (string)(await mira.CallAsync("home/index"))["user_profile"]!["name"]!);

        // A superseded session and a missing one are told apart: 3 for the old session, 1 for
        // none. The public id in place of the client id gets 3 as well, so knowing a player's
        // OpenId does not open the account.
        Assert.Equal(3, (int)(await new TestClient(server) { Session = before }.AnswerAsync("home/index"))["result"]!);
        Assert.Equal(1, (int)(await new TestClient(server).AnswerAsync("home/index"))["result"]!);
        Assert.Equal(3, (int)(await mira.AnswerAsync("session/start", new { client_id = mira.OpenId }))["result"]!);
    }

    [Fact]
    public async Task A_player_reads_that_the_disk_is_full_and_loses_nothing_by_it()
    {
        await using var server = await TestServer.StartAsync();
        var mira = await TestClient.RegisterAsync(server);
        var database = server.Game.World.Database;
        // The limit is read first so that it can be put back. SQLite does not lower it below the
        // size that the file already has, so asking for 1 page freezes the database at its present
        // size.
        var pages = database.Query("pragma max_page_count", row => row.GetInt64(0))[0];
        database.Query("pragma max_page_count = 1", row => row.GetInt64(0));
        JsonNode answer;
        var players = 0;
        // Free space inside the existing pages still takes some players, so the loop registers
        // until one is refused. The count rises after a success, and 1000 successes end the loop
        // with an answer that fails the check after it.
        do
            answer = await mira.AnswerAsync("client/register", new { os = 2, device_info = "test", player_name = "Jon", language = "en" });
        while ((int)answer["result"]! == ResultCode.Success && ++players < 1000);
        Assert.Equal(ResultCode.Refused, (int)answer["result"]!);
        Assert.Contains("disk space", (string)answer["error_message"]!);

        // With the old limit back, the same running server must register again, without a restart,
        // and the first account must be intact.
        database.Query($"pragma max_page_count = {pages}", row => row.GetInt64(0));
        await TestClient.RegisterAsync(server);
        Assert.Equal("Mira", (string)(await mira.CallAsync("home/index"))["user_profile"]!["name"]!);
    }

    [Fact]
    public async Task An_account_moves_to_another_device_once()
    {
        await using var server = await TestServer.StartAsync();
        var old = await TestClient.RegisterAsync(server);
        var key = await old.CallAsync("client/linkage_password");
        var (id, password) = ((string)key["linkage_id"]!, (string)key["linkage_password"]!);
        var device = new TestClient(server);

        // A wrong password gives no payload, so nothing about the account is shown to the one who
        // guesses.
        Assert.Null((await device.AnswerAsync("client/confirm_linkage", new { linkage_id = id, linkage_password = "guess" }))["payload"]);
        var shown = await device.CallAsync("client/confirm_linkage", new { linkage_id = id, linkage_password = password });
        Assert.Equal((old.OpenId, "Mira", 1), ((string)shown["open_id"]!, (string)shown["player_name"]!, (int)shown["level"]!));

        // Both parts go out in lower case, which proves that letter case does not matter when they
        // are typed in on the new device.
        var link = new { linkage_id = id.ToLowerInvariant(), linkage_password = password.ToLowerInvariant(), os = 2, device_info = "other" };
        device.Take(await device.CallAsync("client/link", link));
        Assert.Equal(old.OpenId, device.OpenId);
        // This first call under the moved identity completes the transfer: from here on the old
        // device gets 3 for its session and for its client id, and the key itself is used up.
        await device.CallAsync("home/prepare");
        Assert.Equal(3, (int)(await old.AnswerAsync("home/prepare"))["result"]!);
        Assert.Equal(3, (int)(await old.AnswerAsync("session/start", new { client_id = old.ClientId }))["result"]!);
        Assert.Equal(700000, (int)(await device.AnswerAsync("client/link", link))["result"]!);
    }

    [Fact]
    public async Task An_invitation_counts_once_and_the_host_hears_of_it()
    {
        await using var server = await TestServer.StartAsync();
        var host = await TestClient.RegisterAsync(server);
        var guest = await TestClient.RegisterAsync(server);
        var path = $"invitation/invited/{host.OpenId}";

        // Hosts cannot invite themselves, and a guest counts once; both refusals carry 700000.
        Assert.Equal(700000, (int)(await host.AnswerAsync(path))["result"]!);
        await guest.CallAsync(path);
        Assert.Equal(700000, (int)(await guest.AnswerAsync(path))["result"]!);
        // Reading the home page consumes the news: the first call says true, the second false.
        Assert.True((bool)(await host.CallAsync("home/index"))["invite_success"]!);
        Assert.False((bool)(await host.CallAsync("home/index"))["invite_success"]!);
    }

    [Fact]
    public async Task ThePasswordOfATransferHoldsUntilTheNewDeviceHasUsedItsIdentity()
    {
        await using var server = await TestServer.StartAsync();
        var key = await (await TestClient.RegisterAsync(server)).CallAsync("client/linkage_password");
        var linkage = new { linkage_id = (string)key["linkage_id"]!, linkage_password = (string)key["linkage_password"]! };
        var device = new TestClient(server);

        // The first answer is dropped, as if it had been lost on the way. Linking again with the
        // same key must therefore still work, until session/start shows that the device has
        // received its identity.
        await device.CallAsync("client/link", linkage);
        device.Take(await device.CallAsync("client/link", linkage));
        await device.CallAsync("session/start", new { client_id = device.ClientId });

        Assert.Equal(700000, (int)(await device.AnswerAsync("client/link", linkage))["result"]!);
    }

    [Theory]
    [InlineData("POST", "api/client/register")]
    [InlineData("GET", "content/tables/card.json")]
    [InlineData("GET", "web/en/2/help/index.html")]
    public async Task Other_users_of_the_machine_reach_only_a_server_that_is_open(string method, string path)
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient();
        // The path ends in a slash, so its last secret character is at ^2. For "/ab0/" the guess
        // becomes "/ab1", wrong in one character, which must be refused like the paths without any
        // secret.
        var secret = server.Game.Address.AbsolutePath;
        var guess = secret[..^2] + (secret[^2] == '0' ? '1' : '0');
        foreach (var place in (string[])["/", "//", "/official/", "/official/%2e%2e/", $"{guess}/", secret[..^1], $"/{secret}"])
            Assert.False(await IsServedAsync(place));
        Assert.True(await IsServedAsync(secret));

        // The address is read from the server on each request, so this check follows the restarted
        // server wherever it listens.
        await server.RestartAsync(options => options with { IsOpen = true });
        Assert.True(await IsServedAsync("/"));

        async Task<bool> IsServedAsync(string place)
        {
            using var request = new HttpRequestMessage(new HttpMethod(method), $"http://{server.Game.Address.Authority}{place}{path}");
            // Any status but 403 and 404 counts as served, because a request without a proper body
            // may reach its handler and fail there.
            return (int)(await http.SendAsync(request)).StatusCode is not (403 or 404);
        }
    }

    [Theory]
    [InlineData("Origin", "http://example.org", 10, 403)]
    [InlineData("Host", "example.org", 10, 403)]
    [InlineData("Host", "localhost", 1 << 19, 413)]
    [InlineData("Host", "localhost", 10, 200)]
    public async Task WebPagesAndHugeBodiesAreTurnedAway(string header, string value, int length, int status)
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient();
        // Blanks after the braces keep the body valid JSON at any length: 10 gives "{}" and 8
        // blanks, and 1 << 19 gives 524,288 characters, which is refused for its size with 413.
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server.Game.ApiAddress, "client/distributor")) { Content = new StringContent("{}".PadRight(length)) };
        // The client asks before it sends the body, so a refusal can arrive as a status rather
        // than as a connection broken off in the middle of the upload.
        request.Headers.ExpectContinue = true;
        request.Headers.Add(header, value);

        Assert.Equal(status, (int)(await http.SendAsync(request)).StatusCode);
    }
}
