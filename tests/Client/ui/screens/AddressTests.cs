/*
 * Checks how a ScreenUrl splits an address into state, screens and typed query values, and how a
 * ScreenManager follows such an address. The first two tests use ScreenUrl values alone. The other
 * two put a GameEngine and the WorldCanvas template into a GameScreen, whose Run lets time pass,
 * and then read the active outer and inner screen or the history.
 */
using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class AddressTests : IDisposable
{
    private readonly GameScreen game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In the fourth case the quoted 12 stays text and TRUE becomes a bool. The unquoted abc leaves
    /// d without a value, e without an equals sign gives no entry, a=b=c does not replace a, and of
    /// the two values for f the later -2 wins.
    /// </summary>
    [Theory]
    [InlineData("/Menu/Home/Shop?x=1", "Menu", "Home/Shop", "x=1")]
    [InlineData("Home/ ", "", "Home", "")]
    [InlineData("/Menu", "Menu", "", "")]
    [InlineData("?a=\"12\"&b=TRUE&c=1.5&d=abc&e&a=b=c&f=1&f=-2", "", "", "a=12, b=True, c=1.5, d=, f=-2")]
    [InlineData("", "", "", "")]
    public void AddressesHaveStateScreensAndTypedValues(string text, string state, string screens, string values)
    {
        var url = new ScreenUrl(text);
        Assert.Equal((state, screens), (url.StateName, url.ScreenAddress));
        Assert.Equal(values, string.Join(", ", url.GetAllQueryStringEntries().Select(entry => FormattableString.Invariant($"{entry.Name}={entry.Value}"))));
        // Two addresses are equal when the parts before the question mark are, so the query takes
        // no part in the comparison.
        Assert.Equal(url, new ScreenUrl(text.Split('?')[0]));
    }

    [Fact]
    public void ValuesKeepTheirTypesAndLongTextsAreCut()
    {
        var url = new ScreenUrl("/A?text=\"12\"&number=12&part=1.5");
        Assert.True(url.TryGetQueryStringValue("text", out string? text) && url.TryGetQueryStringValue("number", out int number) && url.TryGetQueryStringValue("part", out float part)
            && (text, number, part) == ("12", 12, 1.5f));
        // A quoted number is text and is not converted when an int is asked for.
        Assert.False(url.TryGetQueryStringValue("text", out int _));
        Assert.Equal(ScreenUrl.MAX_LENGTH, new ScreenUrl(new string('a', 2000)).ToString().Length);
        // However the slashes are spread over the two parts, the sum has just one between them.
        Assert.Equal(["A/B", "A/B", "A/B"], new[] { new ScreenUrl("A") + new ScreenUrl("B"), new ScreenUrl("A") + new ScreenUrl("/B"), new ScreenUrl("A/") + new ScreenUrl("B") }.Select(sum => sum.ToString()));
    }

    /// <summary>
    /// Town alone still opens InnScreen inside it, and Road/Shop counts as reached although no
    /// screen opens inside RoadScreen. An unknown inner screen such as Tower refuses the whole
    /// address, so not even Town opens.
    /// </summary>
    [Theory]
    [InlineData("Town/Shop?who=\"Mika\"", true, "TownScreen ShopHouse")]
    [InlineData("Town", true, "TownScreen InnScreen")]
    [InlineData("Road/Shop", true, "RoadScreen")]
    [InlineData("Town/Tower", false, "")]
    [InlineData("Sea", false, "")]
    public void AnAddressLeadsThroughScreensInsideScreens(string address, bool isReached, string shown)
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        var world = game.Make("WorldCanvas").GetComponent<ScreenManager>()!;
        game.Run();
        Assert.Equal(isReached, world.GotoGameUrl(new ScreenUrl(address), ScreenOption.None));
        game.Run(0.2);
        var inner = world.ActiveScreen?.ChildScreenManager?.ActiveScreen;
        Assert.Equal(shown, $"{world.ActiveScreen?.Name} {inner?.Name}".Trim());
        // The value from the query reaches the inner screen, and does so before that screen is
        // activated.
        if (address.Contains("Mika", StringComparison.Ordinal))
            Assert.Equal(["initialized Mika", "activated"], ((TestScreen)inner!).Heard);
    }

    [Fact]
    public void TheHistoryLeadsBackOnce()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        var world = game.Make("WorldCanvas").GetComponent<ScreenManager>()!;
        var history = ScreenHistoryManager.Instance!.GetScreenHistory(HistoryType.Main)!;
        game.Run();
        foreach (var name in new[] { "TownScreen", "RoadScreen" })
        {
            world.ChangeScreen(name, ScreenOption.None);
            world.AddHistoryCallback(name, history);
            game.Run();
        }

        Assert.Equal(["Town", "Road"], history.ScreenHistoryList);
        // The first return opens TownScreen again. The second finds nothing further back, so
        // TownScreen stays and the count stays at 0.
        world.OnReturnButtonClicked();
        world.OnReturnButtonClicked();
        Assert.Equal(("TownScreen", 0), (world.ActiveScreen!.Name, history.ScreenHistoryCount));
    }
}
