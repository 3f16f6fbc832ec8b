/*
 * Checks the faults that can be planted in the server to spoil its answers, and how it turns away
 * calls that break the contract. A fault is one line of text, a path pattern followed by what
 * shall happen, handed to Faults.TryAdd. DescribeAsync then boils an answer down to a short string
 * of status, result and content, so that broken and missing answers can be compared like good
 * ones.
 */
using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Xunit;

namespace Server.Tests;

public sealed class FaultTests
{
    [Theory]
    [InlineData("status=500", "500 ")]
    [InlineData("result=600000 message=x,2030-01-01 00:00:00", "200 600000 x,2030-01-01 00:00:00")]
    [InlineData("nopayload", "200 0 ")]
    [InlineData("unreadable", "200 unreadable")]
    [InlineData("short", "200 unreadable")]
    [InlineData("cut", "no answer")]
    [InlineData("delay=30 slow=60", "200 0 payload")]
    public async Task A_call_meets_its_fault_once(string fault, string expected)
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.RegisterAsync(server);
        Assert.True(server.Faults.TryAdd($"home/* {fault.Replace(" message", " once message")}{(fault.Contains("message") ? "" : " once")}", out _));

        Assert.Equal("200 0 payload", await DescribeAsync(client, "bookmark/index"));
        Assert.Equal(expected, await DescribeAsync(client, "home/index"));
        Assert.Equal("200 0 payload", await DescribeAsync(client, "home/index"));
        // Planted faults leave no complaint in the log, unlike calls that break the contract.
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task Held_back_answers_wait_in_game_time_and_can_be_counted()
    {
        var time = new FakeTimeProvider(new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero));
        await using var server = await TestServer.StartAsync(options => options with { Time = time });
        var client = await TestClient.RegisterAsync(server);
        server.Faults.TryAdd("home/index delay=5000", out _);
        server.Faults.TryAdd("deck/index silent", out _);
        // Neither call is awaited yet, as both are held back until the clock moves or the game
        // ends.
        var late = client.AnswerAsync("home/index");
        var never = client.PostAsync("deck/index");
        // Both calls must have reached the server before time moves, or the delay would start
        // counting only after the Advance.
        await WaitForAsync(() => server.Faults.Held == 2);

        time.Advance(TimeSpan.FromSeconds(4.9));
        Assert.Equal(2, server.Faults.Held);
        time.Advance(TimeSpan.FromSeconds(0.2));
        // 4.9 and 0.2 seconds make 5.1, just over the delay of 5000 milliseconds. The answer bears
        // the time of its release, not of the call's arrival.
        Assert.Equal(1, server.Faults.Held);
        Assert.Equal(time.GetUtcNow().DateTime, (DateTime)(await late)["server_time"]!);

        // A silent call must not keep the game from closing. The five seconds are real time, and
        // the caller is left with a broken connection.
        await server.Game.DisposeAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(5));
        await Assert.ThrowsAsync<HttpRequestException>(() => never);
    }

    [Theory]
    [InlineData("home/index", "names no fault")]
    [InlineData("home/index statsu=500", "\"statsu=500\" is no fault")]
    [InlineData("home/index status", "\"status\" is no fault")]
    public async Task A_mistyped_fault_is_named(string line, string expected)
    {
        await using var server = await TestServer.StartAsync();
        Assert.False(server.Faults.TryAdd(line, out var error));
        Assert.Contains(expected, error);
    }

    [Fact]
    public async Task Calls_that_break_the_contract_are_turned_away_and_named()
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.RegisterAsync(server);
        // Empties the record of the calls made while registering, so that only those below are
        // counted.
        server.Game.Requests.Take();

        Assert.Equal(HttpStatusCode.BadRequest, (await client.PostAsync("profile/update_name", new { nmae = "Io" })).StatusCode);
        Assert.Equal(HttpStatusCode.BadRequest, (await client.PostTextAsync("home/index", "{}")).StatusCode);
        Assert.Equal(HttpStatusCode.BadRequest, (await client.PostTextAsync("home/index", "{")).StatusCode);
        Assert.Equal(HttpStatusCode.NotFound, (await client.PostAsync("home/idnex")).StatusCode);
        // In the order of the calls above, since they are paired with the log line by line.
        string[] complaints = ["'name'", "version_info", "home/index", "home/idnex"];
        Assert.Equal(complaints.Length, server.Log.Count);
        Assert.All(complaints.Zip(server.Log), pair => Assert.Contains(pair.First, pair.Second));
        // An outdated or unknown version is no breach of contract: it gets status 200 with a
        // result code and neither payload nor message.
        Assert.Equal("200 400000 ", await DescribeAsync(client, "home/index", new { assetbundle_version = 99 }));

        // Refused calls are recorded too, with their body as it was sent. Taking them empties the
        // record.
        var requests = server.Game.Requests.Take();
        Assert.Equal(["profile/update_name", "home/index", "home/index", "home/idnex", "home/index"], requests.Select(request => request.Path));
        Assert.Equal("{}", requests[1].Body);
        Assert.Empty(server.Game.Requests.Take());
    }

    /// <summary>
    /// Looks up to 500 times, 10 milliseconds apart, so it gives up after about five seconds of
    /// real time. A fake clock does not speed it up.
    /// </summary>
    internal static async Task WaitForAsync(Func<bool> condition)
    {
        for (var i = 0; i < 500 && !condition(); i++)
            await Task.Delay(10);
        Assert.True(condition());
    }

    private static async Task<string> DescribeAsync(TestClient client, string path, object? payload = null)
    {
        try
        {
            using var response = await client.PostAsync(path, payload);
            var text = await response.Content.ReadAsStringAsync();
            return $"{(int)response.StatusCode} {DescribeBody(text)}";
        }
        catch (HttpRequestException)
        {
            return "no answer";
        }
    }

    /// <summary>
    /// Gives result and then "payload", or the error message where the payload is null. An empty
    /// body yields "", hence "500 " with its trailing space.
    /// </summary>
    private static string DescribeBody(string text)
    {
        if (text.Length == 0)
            return "";
        try
        {
            var answer = JsonNode.Parse(text)!;
            return $"{answer["result"]} {(answer["payload"] is null ? answer["error_message"] : "payload")}";
        }
        catch (JsonException)
        {
            return "unreadable";
        }
    }
}
