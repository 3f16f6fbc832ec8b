using Xunit;

namespace Server.Tests;

public sealed class AccountTests
{
    [Fact]
    public async Task An_account_outlives_the_server_and_only_its_device_gets_in()
    {
        await using var server = await TestServer.StartAsync();
        var mira = await TestClient.RegisterAsync(server, "ミラ", "ja");
        var jon = await TestClient.RegisterAsync(server, "Jon");
        Assert.NotEqual(mira.OpenId, jon.OpenId);

        await server.RestartAsync();
        Assert.Equal("ミラ", (string)(await mira.CallAsync("home/index"))["user_profile"]!["name"]!);

        var before = mira.Session;
        mira.Take(await mira.CallAsync("session/start", new { client_id = mira.ClientId, session_id = (string?)null }));
        Assert.Equal("ミラ", (string)(await mira.CallAsync("home/index"))["user_profile"]!["name"]!);

        Assert.Equal(3, (int)(await new TestClient(server) { Session = before }.AnswerAsync("home/index"))["result"]!);
        Assert.Equal(1, (int)(await new TestClient(server).AnswerAsync("home/index"))["result"]!);
        Assert.Equal(3, (int)(await jon.AnswerAsync("session/start", new { client_id = jon.OpenId }))["result"]!);
    }
}
