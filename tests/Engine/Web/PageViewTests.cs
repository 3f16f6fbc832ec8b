/*
 * Loads pages from a local host into a page view and checks its titles, rows, links, history and
 * failures. View builds the page view from a template by way of a bundle in memory. Finish runs
 * frames until loading has ended, so it comes after whatever starts a load and before the rows are
 * read. Rows are then used as a player would, by raising the click of their buttons.
 */
using System.Text;
using Xunit;

namespace Engine.Tests;

public sealed class PageViewTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("page").FullName;
    /// <summary>
    /// The opener is static and outlives the test, so the one found is kept here for Dispose to put
    /// back.
    /// </summary>
    private readonly Action<string> opener = Window.AddressOpener;
    private readonly Stage stage = new();

    public void Dispose()
    {
        Window.AddressOpener = opener;
        Directory.Delete(folder, true);
    }

    [Fact]
    public void LinksLeadOnAndBackAndOnlyWebAddressesLeaveTheGame()
    {
        // The host reads this at each request for /none, so the page can appear between two tries.
        var isThere = false;
        var outside = new List<string>();
        Window.AddressOpener = outside.Add;
        using var host = new RawHost((path, stream) => path switch
        {
            "/a/first.html" => Reply(stream, "<title>First</title><p>&lt;b&gt;" + string.Concat(Enumerable.Repeat("<p>line", 100)) +
                "<p><a href='second.html'>on</a><p><a href='https://example.org/x'>out</a><p><a href='game://box/1'>own</a>"),
            "/a/second.html" => Reply(stream, "<title>Second</title>" + string.Concat(Enumerable.Repeat("<p>line", 50))),
            "/none" when isThere => Reply(stream, "<title>There</title>"),
            _ => RawHost.Reply(stream, "404 Not Found", []),
        });
        var view = View();
        var own = new List<Uri>();
        view.OwnLinkClicked.Add(own.Add);

        view.Load(host.Url + "/a/first.html");
        Finish(view);
        var rows = Rows(view);
        // One paragraph of escaped signs, 100 lines and three links make 104 rows; the links are
        // the last three.
        Assert.Equal(("First", 104), (view.Title, rows.Count));
        Assert.Equal(("<b>", false), (rows[0].GetComponent<Label>()!.Text, rows[0].GetComponent<Label>()!.HasMarkup));
        rows[^2].GetComponent<Button>()!.Clicked.Raise();
        rows[^1].GetComponent<Button>()!.Clicked.Raise();
        Assert.Equal(["https://example.org/x"], outside);
        Assert.Equal("game://box/1", Assert.Single(own).AbsoluteUri);

        // Moved away from 1 first, so that the 1 found after the click shows that a new page sets
        // the position anew.
        view.GetComponent<ScrollView>()!.VerticalPosition = 0;
        rows[^3].GetComponent<Button>()!.Clicked.Raise();
        Finish(view);
        Assert.Equal(("Second", true), (view.Title, view.CanGoBack));
        Assert.Equal(1, view.GetComponent<ScrollView>()!.VerticalPosition, 0.01f);
        view.GoBack();
        Finish(view);
        Assert.Equal(("First", false), (view.Title, view.CanGoBack));

        var failures = new List<string>();
        view.Failed.Add(failures.Add);
        view.Load(host.Url + "/none");
        Finish(view);
        Assert.Single(failures);
        // As long as no FailureTerm is set, the message given to Failed is itself the only row.
        Assert.Equal(failures, Rows(view).Select(row => row.GetComponent<Label>()!.Text));

        // A text of the game's own comes with a way to try again, on which the page before is still the one to go back to.
        (view.FailureTerm, view.RetryTerm) = ("Gone", "Again");
        view.Load(host.Url + "/none");
        Finish(view);
        isThere = true;
        Assert.Equal(2, Rows(view).Count);
        Rows(view)[1].GetComponent<Button>()!.Clicked.Raise();
        Finish(view);
        Assert.Equal("There", view.Title);
        view.GoBack();
        Finish(view);
        // The failed loads of /none have left no step in the history, so one step back from There
        // is First, with nothing before it.
        Assert.Equal(("First", false), (view.Title, view.CanGoBack));

        // Whoever waits for the view hears of a missing address too, for which there is nothing to try again.
        view.Load("");
        Finish(view);
        // The three failures are the two of /none and this one; the retry in between succeeded.
        Assert.Equal((3, "Gone"), (failures.Count, Assert.Single(Rows(view)).GetComponent<Label>()!.Text));
    }

    private static Task Reply(Stream stream, string page) => RawHost.Reply(stream, "200 OK", Encoding.UTF8.GetBytes(page));

    /// <summary>
    /// Templates lie among the children as well and would spoil the count of rows.
    /// </summary>
    private static List<SceneObject> Rows(PageView view) => [.. view.GetComponent<ScrollView>()!.Content!.Children.Where(row => !row.IsTemplate)];

    private PageView View()
    {
        File.WriteAllText(Path.Combine(folder, "Web.xml"), "<template name='Web' is='canvas'><page/></template>");
        var (templates, errors) = new TemplateCompiler([]).CompileFolder(folder);
        Assert.Empty(errors);
        var bundle = new BundleWriter();
        bundle.Add(Assert.Single(templates));
        return Bundle.FromMemory("web", bundle.ToArray()).Load<SceneObject>("Web")!.Copy().GetComponentBelow<PageView>()!;
    }

    private void Finish(PageView view)
    {
        // The condition runs a frame each time it is asked, so the stage goes on while the test
        // waits.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                stage.Frame();
                return !view.IsLoading;
            },
            TimeSpan.FromSeconds(10)));
        stage.Frame();
    }
}
