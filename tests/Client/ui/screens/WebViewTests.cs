/*
 * Tests the in-game web view: opening pages, following their links and closing. The constructor
 * puts a small page into the local server's folder and makes the WebViewManager template. The
 * tests then press the view's own buttons and delay the server's answers, to see that a closed
 * view is not opened again by a late one.
 */
using Brannock.WebviewManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class WebViewTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly List<string> heard = [];
    private readonly string address;

    public WebViewTests()
    {
        var server = game.StartServer();
        // The links cover a scheme the game takes as its own, one with a registered callback, a
        // local file and the page itself.
        File.WriteAllText(Path.Combine(server.ContentFolder, "page.html"), "<title>News</title><p><a href='kavro://invite?code=7'>own</a><p><a href='talk://x?a=1&b=2'>talk</a><p><a href='file:///etc/passwd'>other</a><p><a href='page.html'>on</a>");
        address = $"{server.Game.Address}content/page.html";
        new SceneObject("Camera").AddComponent<Camera>();
        game.Make("WebViewManager");
    }

    private static WebViewManager Pages => WebViewManager.Instance!;

    private static SceneObject View => Pages.SceneObject.Find("WebView")!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void EachPageIsClosedOnceAndItsLinksStayInTheGame()
    {
        Pages.OwnLinkClicked += link => heard.Add(link.Query);
        Pages.SetWebMessageCallback("talk", message => heard.Add(string.Join(' ', message)));
        Pages.DisplayWebpage(address, () => heard.Add("first"));
        Pages.DisplayWebpage(address, () => heard.Add("second"));
        game.Run(0.1);
        Assert.Equal((true, "News"), (View.IsActive, View.Find("titleText")!.GetComponent<Label>()!.Text));
        // The first two links reach their listeners, one as a query and the other as pairs of name
        // and value. The link to a local file leaves no note in heard.
        foreach (var link in View.GetComponentsBelow<Button>().Where(button => button.Name == "LinkRow"))
            link.Clicked.Raise();
        View.Find("closeButton")!.GetComponent<Button>()!.Clicked.Raise();
        Pages.CloseWebView();
        // Both closing callbacks come after the links, in the order the pages were asked for, and
        // each is called once although the view is closed in two ways.
        Assert.Equal(["?code=7", "[a, 1] [b, 2]", "first", "second"], heard);
        Assert.Equal((false, false), (Pages.IsOpen, View.IsActive));
    }

    /// <summary>
    /// The first answer is just slow, while the second is slow and then fails. Neither may bring
    /// the closed view back.
    /// </summary>
    [Theory]
    [InlineData("delay=1000")]
    [InlineData("delay=1000 missing")]
    public void APageThatIsClosedBeforeItCameStaysClosed(string fault)
    {
        Assert.True(game.Server!.Game.Faults.TryAdd($"content/page.html {fault}", out _));
        Pages.WebViewLoadFinishEvent += () => heard.Add("blank");
        Pages.DisplayWebpage(address);
        Pages.WebViewLoadFinishEvent += () => heard.Add("page");
        game.Run(0.5);
        Pages.CloseWebView();
        game.Run(1);
        // Each handler is called once in all, so the answer that comes after closing raises
        // nothing more.
        Assert.Equal(["blank", "page"], heard);
        Assert.False(View.IsActive);
        Pages.DisplayWebpage(address);
        // The wait is longer than the delay, so a page asked for after the closing does open the
        // view.
        game.Run(1.5);
        Assert.True(View.IsActive);
    }

    [Fact]
    public void AViewThatIsClosedWhileALinkLeadsOnStaysClosed()
    {
        Pages.DisplayWebpage(address);
        game.Run(0.1);
        // The delay is added after the first page has loaded, so that it slows just the page
        // behind the link.
        Assert.True(game.Server!.Game.Faults.TryAdd("content/page.html delay=1000", out _));
        // The last row is the link that leads back to the same page. The view is closed while that
        // answer is still on its way.
        View.GetComponentsBelow<Button>().Last(button => button.Name == "LinkRow").Clicked.Raise();
        game.Run(0.5);
        Pages.CloseWebView();
        game.Run(1);
        Assert.False(View.IsActive);
    }
}
