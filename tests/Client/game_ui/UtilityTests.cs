/*
 * Checks the static helpers of GameUtility and SafeAreaLayout: text conversion, cloning, display
 * insets, page addresses and cache clearing. The field initializers make the player folder and the
 * stage before the constructor loads the local settings, and xUnit builds a new instance for each
 * case. Much of what is tested lives in static state, such as Display.Current, GameDatabase and
 * Window.AddressOpener. A test therefore sets what it needs first, and whatever it replaces must
 * be put back for the tests that follow.
 */
using System.Numerics;
using Engine;
using Game.Cards;
using Xunit;

namespace Client.Tests;

public sealed class UtilityTests : IDisposable
{
    private readonly PlayerFolder player = new();
    private readonly SteppedStage stage = new();

    public UtilityTests()
    {
        GameDatabase.LoadLocalSettings();
    }

    public void Dispose()
    {
        // Display.Current is static and outlives this instance. The test of the edges replaces it,
        // so a display without that test's safe area is set here for whichever test runs next.
        Display.Current = new HeadlessDisplay(720, 1280);
        stage.Dispose();
        player.Dispose();
    }

    /// <summary>
    /// Only letters and digits convert. The long vowel mark, the wide exclamation mark and the wide
    /// space stay wide in half-width text, and the plain hyphen stays narrow in full-width text.
    /// </summary>
    [Theory]
    [InlineData("Ａｂ１ー！　", "Ab1ー！　", "Ａｂ１ー！　")]
    [InlineData("Az09-", "Az09-", "Ａｚ０９-")]
    public void LettersChangeTheirWidthAndNothingElseDoes(string text, string half, string full) =>
        Assert.Equal((half, full), (GameUtility.ToHalfWidth(text), GameUtility.ToFullWidth(text)));

    [Fact]
    public void KanaChangeTheirKindWithinTheCommonOnes()
    {
        // Only the first three signs change in either direction. ヴ stays as it is even on the way
        // to hiragana, and so do the long vowel mark, the kanji and the Latin letter.
        Assert.Equal("ァンガヴー漢a", GameUtility.ToKatakana("ぁんがヴー漢a"));
        Assert.Equal("ぁんがヴー漢a", GameUtility.ToHiragana("ァンガヴー漢a"));
    }

    [Theory]
    [InlineData("a\nb\nc\nd", 1, "a\nbcd")]
    [InlineData("a\nb\nc\nd", 3, "a\nb\nc\nd")]
    [InlineData("\n\n", 0, "")]
    public void OnlyTheFirstLineBreaksStay(string text, int count, string left)
    {
        // The tuple is evaluated from left to right, so DeleteNewline has already changed text
        // through the ref when text is read as the second item. It returns the new length: with a
        // count of 1, "a\nb\nc\nd" becomes "a\nbcd", which is 5.
        Assert.Equal((left.Length, left), (GameUtility.DeleteNewline(ref text, count), text));
        // The samples hold at most three breaks, so a count of 3 keeps them all, while a count of
        // 0 leaves none.
        Assert.Equal(Math.Min(count, 3), GameUtility.CountOf(text, "\n"));
    }

    [Theory]
    [InlineData(5, 5, "5")]
    [InlineData(7, 5, "7<color=#0048ff>(+2)</color>")]
    [InlineData(3, 5, "3<color=#e72f2f>(-2)</color>")]
    public void AChangedValueTellsByHowMuch(int current, int master, string text) => Assert.Equal(text, GameUtility.GetCardParameterBuffText(current, master));

    [Fact]
    public void ACloneKeepsThePlaceOfItsTemplateUnlessItGetsAnother()
    {
        var parent = new SceneObject("Parent");
        var template = SceneObject.CreateTemplate("Row");
        var label = template.AddComponent<Label>();
        template.Transform.AnchoredPosition3D = new Vector3(3, 4, 5);

        var first = GameUtility.MakeClone(template, parent.Transform)!;
        // This overload takes a component and returns the one on the clone. Sibling index 0 puts
        // the second clone in front, which moves the first one to index 1.
        var second = GameUtility.MakeClone(label, parent.Transform, new Vector3(10, 0, 0), 0)!;
        Assert.Equal((new Vector3(3, 4, 5), new Vector3(10, 0, 0)), (first.Transform.AnchoredPosition3D, second.Transform.AnchoredPosition3D));
        Assert.Equal((1, 0, "Row"), (first.SiblingIndex, second.SceneObject.SiblingIndex, second.Name));
        Assert.Null(GameUtility.MakeClone((SceneObject?)null, parent.Transform));
    }

    /// <summary>Pixels below and above what is hidden; the canvas is 400 units high.</summary>
    [Theory]
    [InlineData(0, 800, false, false, 0, 0)]
    [InlineData(30, 740, false, true, 31.17f, 15.58f)]
    [InlineData(30, 800, false, false, 0, 14.46f)]
    [InlineData(0, 800, true, true, 84.48f, 65.28f)]
    public void EdgesKeepClearOfWhatTheDisplayHides(int bottom, int top, bool isSimulated, bool hasInsets, float insetTop, float insetBottom)
    {
        // The display is replaced before the canvas is made and a frame is run, so the insets are
        // worked out from this safe area. In the second row 60 pixels are hidden above and 30
        // below: 60 × 400 / 770 = 31.17 and 30 × 400 / 770 = 15.58, where 770 is 740 + 30. The
        // third row hides only the bottom, and HasSafeAreaInsets stays false although InsetBottom
        // is 14.46.
        Display.Current = new HeadlessDisplay(400, 800) { SafeArea = new Rect(0, bottom, 400, top - bottom) };
        var canvas = new GameTemplates().Make(isSimulated ? "SimulatedNotch" : "MeasuredNotch");
        Stage.Current.Frame();
        Assert.Equal((hasInsets, insetTop, insetBottom), (GameUtility.HasSafeAreaInsets(), MathF.Round(SafeAreaLayout.InsetTop, 2), MathF.Round(SafeAreaLayout.InsetBottom, 2)));

        var edge = canvas.Find("Edge")!.Transform;
        // SetTop is called twice to show that the inset does not add up: the edge ends at
        // -insetTop - 5, not at twice the inset. The null passed to SetBottomPosY must be let
        // through without an exception.
        SafeAreaLayout.SetTop(edge, 0);
        SafeAreaLayout.SetTop(edge, 5);
        SafeAreaLayout.SetBottom(edge, 0);
        SafeAreaLayout.SetBottomPosY(null, 10);
        Assert.Equal((-insetTop - 5, insetBottom), (MathF.Round(edge.OffsetMax.Y, 2), MathF.Round(edge.OffsetMin.Y, 2)));
    }

    [Fact]
    public void PagesAreFoundInThePlayersLanguage()
    {
        GameDatabase.WebViewConfig.SetURL("https://pages");
        GameDatabase.OfficialConfig.SetURL("https://site");
        GameDatabase.PlayerSettings.CurrentLanguageCode = "en";
        Assert.Equal("https://pages/en/2/help/index.html", GameUtility.WebviewURL.Help());
        Assert.Equal("https://pages/info/index/2/en/info", GameUtility.WebviewURL.Notice());
        GameDatabase.PlayerSettings.CurrentLanguageCode = "ja";
        // An empty first part still leaves its slash, hence the double one in the address.
        Assert.Equal("https://pages/ja/2//top", GameUtility.WebviewURL.CreateUrl("", "top"));
        // The code is escaped, so that its & and / cannot be taken for parts of the address.
        Assert.Equal("https://site/shotai/invitation?code=a%26b%2Fc", GameUtility.OfficialURL.Invitation("a&b/c"));
        Assert.EndsWith("/shield/5.png", GameUtility.ImageURL.CardImageUrl(5, CardType.Shield));
        Assert.EndsWith("/card/5.png", GameUtility.ImageURL.CardImageUrl(5, CardType.None));
    }

    [Fact]
    public void PageButtonsOpenWhatTheyName()
    {
        var opener = Window.AddressOpener;
        var opened = new List<string>();
        Window.AddressOpener = opened.Add;
        GameDatabase.WebViewConfig.SetURL("https://pages");
        GameDatabase.PlayerSettings.CurrentLanguageCode = "ja";
        using var log = new LogLines();
        var buttons = new GameTemplates().Make("PageButtons");
        Stage.Current.Frame();
        foreach (var button in buttons.GetComponentsBelow<OpenHomePageButton>())
            button.DoClick();
        // The static opener is put back before the assertions, so a failed one does not leave
        // later tests with this list.
        Window.AddressOpener = opener;
        Assert.Equal(["https://site/", "https://pages/ja/2/shop/sale"], opened);
        // A button without an address logs this line and opens nothing, which is why the list
        // above holds two addresses only.
        Assert.Contains("OpenHomePageButton: URLがありません", log.Take());
    }

    [Fact]
    public void ClearingTheCachesKeepsTheAccountAndWhatThePlayerHasSet()
    {
        ClientIdHelper.SaveClientId("client", "open", true);
        GameDatabase.PlayerSettings.VolumeBGM = 0.1f;
        // One stray file lies directly in the data folder and one in the scenario cache. Both must
        // go, while the settings in their subfolder stay.
        Files.Write(PlayerFolder.PathOf("data", "old"), "old");
        Files.Write(Path.Combine(GameUtility.ScenarioCachePath, "old"), "old");
        GameDatabase.Save();

        GameUtility.ClearCache();
        Assert.Equal(("open", 0.1f), (GameDatabase.Player.OpenID, GameDatabase.PlayerSettings.VolumeBGM));
        Assert.True(File.Exists(PlayerFolder.PathOf("data", "settings", "player.json")));
        Assert.False(Directory.Exists(GameUtility.ScenarioCachePath));
        // GetFiles looks at the top level only, so the kept settings folder does not count here.
        Assert.Empty(Directory.GetFiles(PlayerFolder.PathOf("data")));
    }
}
