/*
 * Runs the home screen against a local server: the order of its pop-ups, the sending of a stored
 * invitation code and the retry after a broken answer. The constructor starts the game and makes
 * the web view manager, while the home canvas is made only in the test, after the player's state
 * is prepared. OpenHome then changes to the screen and waits until it is ready. A second
 * HttpClient plays another player through Post, apart from the game's own session.
 */
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Brannock.ScreenManagement;
using Brannock.WebviewManagement;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>The home screen with its real server.</summary>
public sealed class HomeTests : IDisposable
{
    private readonly OnlineGame game = new();
    private readonly HttpClient friend = new();

    public HomeTests()
    {
        game.Start();
        game.Make("WebViewManager");
    }

    private static ScreenManager Main => ScreenManager.Main!;

    public void Dispose()
    {
        friend.Dispose();
        game.Dispose();
    }

    [Fact]
    public void WhatIsNewOpensOneAfterAnotherWhateverClosesIt()
    {
        // The other player accepts this player's invitation before home opens.
        MakeFriend(GameDatabase.Player.OpenID);
        game.Call(GameUrlBuilder.Home.Prepare());
        game.Call(GameUrlBuilder.Home.Prepare());
        OpenHome();

        Assert.Equal("CommonDialog", Main.DialogScreenManager!.ActiveScreen?.Name);
        // The pop-ups wait for one another: the web view may open only when the dialog is gone,
        // and the AppReviewManager gets its turn only when the web view is closed too.
        Assert.False(WebViewManager.Instance!.IsOpen);
        game.Run(0.5);
        game.Press(Key.Escape);
        game.Run(0.2);
        Assert.Null(Main.DialogScreenManager.ActiveScreen);
        Assert.True(WebViewManager.Instance.IsOpen);
        // Taking the log also empties it, so the last assertion sees only what was written after
        // the web view closed.
        Assert.DoesNotContain("AppReviewManager", game.TakeLog());
        WebViewManager.Instance.CloseWebView();
        game.Run();
        Assert.Contains("[AppReviewManager]: WaitingForCondition, after pop-ups", game.TakeLog());
    }

    /// <summary>
    /// Another player's code is sent and accepted. The made-up code is sent with its slashes
    /// escaped, so "../room/current" cannot lead to another path, and it is refused. The player's
    /// own code is not sent at all, hence the null path.
    /// </summary>
    [Theory]
    [InlineData("a friend's", "invitation/invited/0000000002", true)]
    [InlineData("nobody's", "invitation/invited/..%2Froom%2Fcurrent", false)]
    [InlineData("their own", null, false)]
    public void AnInvitationIsSentOnce(string whose, string? path, bool isAccepted)
    {
        var code = whose switch { "a friend's" => MakeFriend(null), "their own" => GameDatabase.Player.OpenID, _ => "../room/current" };
        GameDatabase.Player.SetInvitedReserveCode(code);
        OpenHome();
        game.Run(0.2);
        Assert.Equal(path, game.Server.Requests.Take().Select(request => request.Path).FirstOrDefault(request => request.Contains("invited", StringComparison.Ordinal)));
        // The reserved code is cleared in all three cases, so it is not sent again. InvitedCode is
        // set only when the server accepted it.
        Assert.Equal((isAccepted ? code : null, null), (GameDatabase.Player.InvitedCode, GameDatabase.Player.InvitedReserveCode));
    }

    [Theory]
    [InlineData("unreadable")]
    [InlineData("nopayload")]
    public void WithoutItsRecordHomeIsNotOpenAndCanBeAskedAgain(string fault)
    {
        // The fault strikes once, so the request that the YesButton repeats gets a proper answer
        // and the screen becomes ready.
        Assert.True(game.Server.Faults.TryAdd($"home/index {fault} once", out var error), error);
        game.Make("HomeCanvas");
        Main.ChangeScreen("HomeScreen", ScreenOption.None);
        game.Stage.Await(() => game.Dialogs.Any());
        Assert.False(Main.ActiveScreen!.IsReady);
        game.Run(2);
        Assert.True(game.Tap("YesButton"));
        game.Stage.Await(() => Main.ActiveScreen is { IsReady: true });
    }

    private void OpenHome()
    {
        // Drops the requests made so far, so a test that takes them later sees only those since
        // home was opened.
        game.Server.Requests.Take();
        game.Make("HomeCanvas");
        Main.ChangeScreen("HomeScreen", ScreenOption.None);
        game.Stage.Await(() => Main.ActiveScreen is { IsReady: true });
    }

    /// <summary>Another player, who may accept an invitation.</summary>
    private string MakeFriend(string? invitation)
    {
        var identity = Post("client/register", new JsonObject { ["os"] = 2, ["device_info"] = "", ["player_name"] = "Aria", ["language"] = "en" });
        // The session goes into the client's default headers and accompanies later posts. A second
        // friend from the same client would add a second cookie, so make only one per test.
        friend.DefaultRequestHeaders.Add("Cookie", $"SESSIONID={identity["session_id"]}");
        if (invitation is not null)
            Post($"invitation/invited/{invitation}", []);
        return (string)identity["open_id"]!;
    }

    private JsonNode Post(string path, JsonObject payload)
    {
        // The version fields are written into the caller's object, so a payload must be a fresh
        // one for each call.
        payload["version_info"] = new JsonObject { ["platform_id"] = 2, ["client_version"] = "1.0.0" };
        payload["assetbundle_version"] = 0;
        // Task.Run keeps the awaits off the caller's synchronization context, if there is one,
        // since GetResult blocks that thread until the answer is there.
        return Task.Run(async () =>
        {
            using var response = await friend.PostAsJsonAsync(new Uri(game.Server.ApiAddress, path), new JsonObject { ["connect_id"] = 0, ["payload"] = payload });
            return (await response.Content.ReadFromJsonAsync<JsonNode>())!["payload"]!;
        }).GetAwaiter().GetResult();
    }
}
