/*
 * Lets a test act for another player through the server's HTTP API, without a second game. The
 * constructor prepares an account and starts a session; Call then sends that session with each
 * request and checks the answer. Calls block until the answer is read, so they stay on the test's
 * thread.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Server;
using Xunit;

namespace Client.Tests;

/// <summary>Somebody else on the server of a test's game: one process runs one game, so they act through the API alone.</summary>
internal sealed class SecondPlayer
{
    /// <summary>
    /// Shared by all players, so its cookie store is off; else one player's session could go out
    /// with another's call.
    /// </summary>
    private static readonly HttpClient http = new(new SocketsHttpHandler { UseCookies = false }) { Timeout = TimeSpan.FromSeconds(20) };

    private readonly GameServer server;
    private readonly string? session;

    public SecondPlayer(GameServer server, string name = "Ben", PreparedPlayer kind = PreparedPlayer.Known)
    {
        this.server = server;
        var account = server.Prepare(kind, name, "en");
        OpenId = account.OpenId;
        session = (string?)Call("session/start", new { client_id = account.ClientId })["session_id"];
    }

    public string OpenId { get; }

    /// <summary>Makes a call that must succeed and gives its payload.</summary>
    public JToken Call(string path, object? payload = null)
    {
        var fields = JObject.FromObject(payload ?? new { });
        fields["version_info"] = new JObject { ["platform_id"] = 2, ["client_version"] = "1.0.0" };
        fields["assetbundle_version"] = server.DataVersion;
        var body = new JObject { ["connect_id"] = 0, ["payload"] = fields };
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server.ApiAddress, path)) { Content = new StringContent(body.ToString(), Encoding.UTF8) };
        // Still null during session/start, whose answer provides it.
        if (session is not null)
            request.Headers.Add("Cookie", $"SESSIONID={session}");
        using var response = http.Send(request).EnsureSuccessStatusCode();
        using var text = new StreamReader(response.Content.ReadAsStream());
        var answer = JObject.Parse(text.ReadToEnd());
        // A missing result reads as null and fails too.
        Assert.Equal(0, (int?)answer["result"]);
        return answer["payload"]!;
    }
}
