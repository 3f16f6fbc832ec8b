/*
 * Sends the tests' calls to a TestServer as JSON envelopes over HTTP. A call passes from CallAsync
 * or IsRefusedAsync to AnswerAsync, which reads the answer, and on through PostAsync, which fills
 * in the envelope, to PostTextAsync, which sends it. Registering or preparing a player stores the
 * session that later requests carry as a cookie.
 */
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;

using Xunit;

namespace Server.Tests;

/// <summary>Talks to the server the way the game does, content type and all.</summary>
internal sealed class TestClient(TestServer server)
{
    /// <summary>
    /// Longer than HttpClient's default of 100 seconds.
    /// </summary>
    private readonly HttpClient http = new() { Timeout = TimeSpan.FromMinutes(2) };

    /// <summary>
    /// While this is null, requests go out without a cookie, as the first one of a new client does.
    /// </summary>
    public string? Session { get; set; }

    public string ClientId { get; private set; } = "";

    public string OpenId { get; private set; } = "";

    public static async Task<TestClient> RegisterAsync(TestServer server, string name = "Mira", string language = "en")
    {
        var client = new TestClient(server);
        var identity = await client.CallAsync("client/register", new { os = 2, device_info = "test", player_name = name, language });
        client.Take(identity);
        return client;
    }

    /// <summary>One more player on a server, who has the first hours behind them and is signed in.</summary>
    public static async Task<TestClient> PrepareAsync(TestServer server, string name, PreparedPlayer kind = PreparedPlayer.Known, string language = "en")
    {
        // The account is made inside the server's process, without a call; signing in afterwards
        // is what gives the client its session.
        var account = server.Game.Prepare(kind, name, language);
        var client = new TestClient(server) { OpenId = account.OpenId };
        client.Take(await client.CallAsync("session/start", new { client_id = account.ClientId }));
        return client;
    }

    public void Take(JsonNode identity)
    {
        Session = (string)identity["session_id"]!;
        ClientId = (string)identity["client_id"]!;
        // An answer without an open_id keeps the one already known, such as the one PrepareAsync
        // sets.
        OpenId = (string?)identity["open_id"] ?? OpenId;
    }

    /// <summary>Makes a call that must succeed and gives its payload.</summary>
    public async Task<JsonNode> CallAsync(string path, object? payload = null)
    {
        var answer = await AnswerAsync(path, payload);
        Assert.Equal(0, (int)answer["result"]!);
        return answer["payload"]!;
    }

    /// <summary>Whether the server refuses a call with a message for the player.</summary>
    public async Task<bool> IsRefusedAsync(string path, object? payload = null) => (int)(await AnswerAsync(path, payload))["result"]! == ResultCode.Refused;

    /// <summary>Makes a call and gives the whole envelope.</summary>
    public async Task<JsonNode> AnswerAsync(string path, object? payload = null)
    {
        using var response = await PostAsync(path, payload);
        // A refusal also comes with status 200; it shows in the envelope's result, so another
        // status is a failure of the call itself.
        Assert.Equal(200, (int)response.StatusCode);
        return JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
    }

    public Task<HttpResponseMessage> PostAsync(string path, object? payload = null)
    {
        // The payload must serialize to a JSON object, since AsObject throws on an array or a
        // plain value.
        var fields = System.Text.Json.JsonSerializer.SerializeToNode(payload ?? new { })!.AsObject();
        // TryAdd leaves a field the caller has set, so a test can send a version of its own.
        fields.TryAdd("version_info", new JsonObject { ["platform_id"] = 2, ["client_version"] = "1.0.0" });
        fields.TryAdd("assetbundle_version", server.Game.World.Content.Version);
        return PostTextAsync(path, new JsonObject { ["connect_id"] = 0, ["payload"] = fields }.ToJsonString());
    }

    public Task<HttpResponseMessage> PostTextAsync(string path, string body)
    {
        // The address is read for each request, so a client goes on working after its server was
        // restarted. ByteArrayContent brings no content type, which leaves the one below as the
        // only one.
        var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server.Game.ApiAddress, path)) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) };
        // The spaces around the slash would not pass the header's normal parsing, so it is added
        // without validation.
        request.Content.Headers.TryAddWithoutValidation("Content-Type", "application / json");
        if (Session is not null)
            request.Headers.Add("Cookie", $"SESSIONID={Session}");
        return http.SendAsync(request);
    }

    /// <summary>
    /// Takes a full address, sends no session and throws when the status is not a success.
    /// </summary>
    public Task<byte[]> GetAsync(string address) => http.GetByteArrayAsync(address);
}
