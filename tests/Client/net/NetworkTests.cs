/*
 * Drives the client's HTTP calls through OnlineGame, which joins a game screen to a local server,
 * and judges them by the requests that the server noted, the dialogs and the input mask. A test
 * begins with Start, which also registers a player who has no account, or with Connect, which does
 * not. Answers are taken while the stage is stepped, so a test sends, waits with Stage.Await and
 * then asserts. Requests.Take hands over what was noted so far, and Connect uses it to drop older
 * requests.
 */
using System.Net;
using System.Net.Sockets;
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.Serialization;
using Requests.Http;
using Server.Faults;
using Xunit;

namespace Client.Tests;

/// <summary>How the game comes to its server, and what it tells to whom.</summary>
public sealed class NetworkTests : IDisposable
{
    private readonly OnlineGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_registers_and_is_known_from_then_on()
    {
        game.Start();
        var client = ClientIdHelper.ClientId!;
        Assert.True(NetworkManager.IsInitialized && NetworkManager.HttpServer!.IsSessionValid && client.Length > 0);

        // Restart loads the client id that the first Start saved, so the second one skips the
        // registration. Connect drops the earlier requests, which leaves the three below.
        game.Restart();
        GameDatabase.Player.DeviceToken = "token";
        game.Start();
        game.Call("deck/index");
        // The leading space keeps the first quotation mark apart from the raw string's delimiter;
        // Trim takes it off before the text is searched for.
        const string Versions = """ "version_info":{"platform_id":2,"client_version":"1.0.0"},"assetbundle_version":0 """;
        Assert.Equal(
            [
                ("client/distributor", """{"connect_id":0,"payload":{"platform":2,"client_version":"1.0.0"}}"""),
                ("session/start", """{"connect_id":1,"payload":{"client_id":"CLIENT","session_id":null,VERSIONS,"device_token":"token"}}"""),
                ("deck/index", """{"connect_id":0,"payload":{VERSIONS}}"""),
            ],
            game.Server.Requests.Take().Select(request => (request.Path, request.Body.Replace(client, "CLIENT").Replace(Versions.Trim(), "VERSIONS"))));
        Assert.Empty(game.Dialogs);
    }

    [Fact]
    public void Whoever_registers_twice_plays_as_the_one_that_the_device_knows()
    {
        game.Connect();
        var server = NetworkManager.HttpServer!;
        var answers = 0;
        // Both registrations are sent without a wait between them, so two answers compete for the
        // one client id of the device.
        foreach (var name in (string[])["Ann", "Ben"])
            server.Session!.Initialize(new RegisterSessionArgs(server, "", 2, "", name, "ja"))!.OnCompleted += _ => answers++;
        game.Stage.Await(() => answers == 2);
        var player = AskForName();
        game.Restart();
        game.Start();
        // An equal name means that the running session and the id saved on the device belong to
        // the same player; which name wins is left open.
        Assert.Equal(AskForName(), player);

        string AskForName()
        {
            string? name = null;
            new ApiCall(GameUrlBuilder.Home.Prepare()).Send<HomePrepareReceiveData>(data => name = data.Attributes!.Name);
            game.Stage.Await(() => name is not null);
            return name!;
        }
    }

    [Fact]
    public void A_start_without_a_server_tells_so_as_soon_as_there_is_a_screen()
    {
        // The fault strikes once, so the call that YesButton causes can succeed. With the UI
        // destroyed, Start ends with Error and the dialog has to wait for MakeUI.
        game.Server.Faults.Add("client/distributor", new Fault(FaultKind.Status, 503) { Once = true });
        UIManager.Instance!.SceneObject.Destroy();
        game.Start();
        Assert.Equal(ServerInitializeStatus.Error, NetworkManager.InitializeStatus);

        game.MakeUI();
        game.Stage.Await(() => game.Dialogs.Any());
        game.Stage.Pass(2);
        game.Server.Requests.Take();
        Assert.True(game.Tap("YesButton"));
        game.Stage.Pass(12);
        game.Stage.Await(() => game.Server.Requests.Take().Any(request => request.Path == "client/distributor"));
    }

    [Fact]
    public void Every_way_out_of_a_call_gives_the_input_back()
    {
        game.Start();
        var calls = new List<string>();
        // Calls to deck/ stay pending from here on until they are aborted, while calls to home are
        // still answered.
        game.Server.Faults.Add("deck/*", new Fault(FaultKind.Silent));
        var handle = Masked(GameUrlBuilder.Deck.Index(), _ => calls.Add("aborted"));
        game.Stage.Jump(1);
        Assert.True(game.IsMasked);
        handle.Abort();
        AssertFree();

        var request = NetworkManager.HttpGet(GameUrlBuilder.Deck.Index())!;
        request.OnCompleted += _ => calls.Add("aborted alone");
        request.Abort();
        AssertFree();

        Masked(GameUrlBuilder.Deck.Index(), _ => calls.Add("aborted with all"));
        NetworkManager.HttpServer!.AbortAllRequests();
        AssertFree();

        // The answer does arrive here and its callback throws, yet the mask must go.
        Masked(GameUrlBuilder.Home.Index(), _ => throw new InvalidOperationException("A screen fails."));
        AssertFree();

        // A typed name of dots would lead to another call.
        Masked(GameUrlBuilder.Guild.Find(".."), response => calls.Add($"refused {response.StatusCode}"));
        AssertFree();
        // None of the aborted calls ran its callback; the refused one did, with status code 0.
        Assert.Equal(["refused 0"], calls);
    }

    [Fact]
    public void Typed_names_stay_within_their_place_in_a_path()
    {
        game.Start();
        game.Call(GameUrlBuilder.Guild.Find("../dissolve?a=ひ%2e"));
        // The typed slash is still %2F, so the name remains one segment. The question mark has not
        // begun a query, and the typed %2e arrives as these three characters and not as a dot.
        Assert.Equal("guild/search/..%2Fdissolve?a=ひ%2e", game.Server.Requests.Take()[^1].Path);
    }

    [Fact]
    public void No_other_host_sees_the_session()
    {
        game.Start();
        using var host = new TcpListener(IPAddress.Loopback, 0);
        host.Start();
        string? heard = null;
        // AcceptTcpClient blocks, so the host answers on another thread while this one steps the
        // stage.
        _ = Task.Run(() => heard = Answer(host));
        HttpResponseBase? response = null;
        NetworkManager.HttpGet($"http://{host.LocalEndpoint}/picture", answer => response = answer);
        game.Stage.Await(() => response is not null);

        Assert.Equal("hello", response!.ResponseString);
        Assert.DoesNotContain("cookie", heard!, StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void Whoever_follows_a_property_hears_of_it_from_any_answer()
    {
        game.Start();
        var heard = new List<string>();
        var inspector = NetworkManager.HttpServer!.GetServerModule<HttpResponseInspectorModule>("response_inspector")!;
        void Fail(PropertyReceivedArgs args) => throw new InvalidOperationException("A screen fails.");
        void Hear(PropertyReceivedArgs args) => heard.Add(args.GetValue<string>()!);
        // Fail throws if it is called, and the property "nothing" has no value to report; neither
        // may keep webview_url from being heard exactly once.
        inspector.RegisterPropertyListener<long>("url", Fail);
        inspector.RegisterPropertyListener<string>("webview_url", Hear);
        inspector.RegisterPropertyListener<string>("nothing", Hear);

        game.Call("client/distributor");
        Assert.Equal([GameDatabase.WebViewConfig.Url], heard);
        // Naming the method makes a new delegate, which equals the registered one because target
        // and method are the same.
        Assert.True(inspector.UnregisterPropertyListener("webview_url", Hear));
        Assert.False(inspector.UnregisterPropertyListener("webview_url", Hear));
        game.Call("client/distributor");
        Assert.Single(heard);
    }

    /// <summary>
    /// Where result2 is present it goes before result: 0 with 600000 gives maintenance and 600000.
    /// Without it result counts, so 712901 is kept as the number and falls under Other.
    /// </summary>
    [Theory]
    [InlineData("""{"result": 0, "result2": 600000, "payload": null}""", HttpRequestResult.maintenance, 600000)]
    [InlineData("""{"result": 712901, "more": []}""", HttpRequestResult.Other, 712901)]
    [InlineData("""{"result": 99999, "connect_id": null}""", HttpRequestResult.HttpError, 99999)]
    public void The_second_result_counts_and_details_do_not(string answer, HttpRequestResult code, int shown)
    {
        var data = JsonMapper.FromJson<HttpReceiveData<EmptyPayload>>(JsonMapper.Parse(answer))!;
        Assert.Equal((code, shown), (data.GetResultCode(), data.Result));
    }

    /// <summary>
    /// Serves one connection and returns its request line and headers, which end at the first empty
    /// line. Content-Length 5 is the byte count of "hello".
    /// </summary>
    private static string Answer(TcpListener host)
    {
        using var client = host.AcceptTcpClient();
        using var reader = new StreamReader(client.GetStream());
        var request = "";
        while (reader.ReadLine() is { Length: > 0 } line)
            request += line + "\n";
        client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello"u8);
        return request;
    }

    private static Brannock.Network.Http.WebRequest Masked(string path, Action<HttpResponseBase> callback) =>
        NetworkManager.HttpPostJson(path, new HttpSendData<EmptyPayload>(0, new EmptyPayload()).ToJson(), callback, isMask: true);

    /// <summary>
    /// While the mask lies, the condition goes on to Advance, which moves the time by 0.1 seconds
    /// and returns false, so that the waiting continues.
    /// </summary>
    private void AssertFree()
    {
        game.Stage.Await(() => !game.IsMasked || Advance());
        bool Advance()
        {
            game.Stage.Jump(0.1);
            return false;
        }
    }
}
