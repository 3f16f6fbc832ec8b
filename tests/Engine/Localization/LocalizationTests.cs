/*
 * Checks how texts are found by category, term and language, and which source wins when several
 * have a term. Sources are filled from tables in CSV form, by hand, from a shipped file or from a
 * component on a scene object, and then join the shared Localization. Tests that use it make a new
 * Stage first.
 */
using System.Text;
using Xunit;

namespace Engine.Tests;

public class LocalizationTests
{
    /// <summary>
    /// Holds the awkward cases: a term without English, and quoted cells with line breaks, commas
    /// and doubled quotes.
    /// </summary>
    private const string Common = """
        term,ja,en
        yes,はい,Yes
        only,日本語だけ,
        long,"一行目

        ""三""行目, 終わり","One

        ""three"", end"
        count,{0:N0}枚,{0:N0} cards
        """;

    [Fact]
    public void TextsFollowTheLanguageAndTheOrderOfTheSources()
    {
        _ = new Stage();
        var global = new TextSource("Global");
        // Import answers null on success and a message on failure.
        Assert.Null(global.Import("Common", Common, false));
        Localization.AddSource(global);
        var heard = 0;
        Localization.LanguageChanged.Add(() => heard++);

        Assert.Equal("はい", Localization.Get("Common/yes"));
        Localization.CurrentLanguageCode = "en";
        // Setting the same language again must not be told, so only one change is heard.
        Localization.CurrentLanguageCode = "en";
        Assert.Equal(1, heard);
        Assert.Equal("English", Localization.CurrentLanguage);
        // The line breaks inside the cell are those of this source file, so they are made alike
        // before comparing.
        Assert.Equal("One\n\n\"three\", end", Localization.Get("Common/long").ReplaceLineEndings("\n"));
        // An empty cell counts as missing, and the text of another language steps in. For an
        // unknown term, Get gives the term itself and Find gives null.
        Assert.Equal("日本語だけ", Localization.Get("Common/only"));
        Assert.Equal("Common/none", Localization.Get("Common/none"));
        Assert.Null(Localization.Find("Common/none"));

        var patch = new TextSource("Patch");
        patch.Import("Common", "term,en\nyes,Sure", false);
        Localization.AddSource(patch);
        Assert.Equal("Sure", Localization.Get("Common/yes"));
        // The patch's "yes" covers the older one and is not counted twice.
        Assert.Equal(4, Localization.TermsOf("Common").Count);
        Assert.Same(global, Localization.FindSource("Global"));
    }

    [Fact]
    public void AnImportReplacesOrMergesAndAFaultyTableChangesNothing()
    {
        var source = new TextSource("Global");
        source.Import("Common", Common, false);
        Assert.Null(source.Import("Shop", "term,en\nbuy,Buy", true));
        // When merging, languages are matched by the header and not by column order, and the empty
        // Japanese cell leaves the old text in place.
        Assert.Null(source.Import("Common", "term,en,ja\nyes,Yeah,", true));
        Assert.Equal("Yeah", source.Find("Common/yes", "en"));
        Assert.Equal("はい", source.Find("Common/yes", "ja"));

        // In turn: no header, no language, a row longer than the header, and a quote that is never
        // closed.
        string[] faulty = ["", "term", "term,ja\nyes,はい,Yes", "term,ja\nyes,\"はい"];
        foreach (var table in faulty)
            Assert.False(string.IsNullOrEmpty(source.Import("Common", table, false)), table);
        // Replacing clears the whole source, as the last lines show with Common, so Shop would be
        // gone had a faulty table been taken in.
        Assert.Equal("Buy", source.Find("Shop/buy", "en"));

        source.Import("Shop", "term,en\nsell,Sell", false);
        Assert.Equal(["Shop/sell"], source.Terms);
    }

    [Fact]
    public void ShippedTextsAreThereBeforeAnythingElseAndComeLast()
    {
        // Written before the stage is made, so that the texts are there from its start. The file's
        // name becomes the category.
        Files.Write(Path.Combine(Files.Shipped, "texts", "Shipped.csv"), "term,ja\nlost,接続エラー\nback,戻る");
        _ = new Stage();
        Assert.Equal("接続エラー", Localization.Get("Shipped/lost"));
        var source = new TextSource("Newer");
        source.Import("Shipped", "term,ja\nback,ホームに戻る", false);
        Localization.AddSource(source);
        Assert.Equal("ホームに戻る", Localization.Get("Shipped/back"));
        Assert.Equal("接続エラー", Localization.Get("Shipped/lost"));
    }

    [Fact]
    public void ASourceOfABundleServesWhileItsObjectLives()
    {
        var stage = new Stage();
        var template = SceneObject.CreateTemplate("Texts");
        // The empty second table must not keep the first from being used.
        template.AddComponent<LanguageSource>().Tables = [new TextAsset("Common", Encoding.UTF8.GetBytes(Common)), new TextAsset("Broken", [])];
        var live = template.Copy();
        Assert.Equal("はい", Localization.Get("Common/yes"));
        Assert.NotNull(Localization.FindSource("Texts"));
        live.Destroy();
        // The source is checked after a frame, when the destroyed object is gone.
        stage.Frame();
        Assert.Null(Localization.Find("Common/yes"));
    }

    [Theory]
    [InlineData("{0} of {1}", "3 of 5")]
    [InlineData("{0} of {2}", "{0} of {2}")]
    [InlineData("open { brace", "open { brace")]
    public void FillingATextNeverThrows(string text, string expected)
    {
        _ = new Stage();
        // With two values, {2} has nothing to take, and the text comes back as it was.
        Assert.Equal(expected, Localization.Fill(text, 3, 5));
    }

    [Fact]
    public void WhatIsFilledInIsNoMarkup() => Assert.Equal("<b>" + Label.Escape("<b>Mika") + "</b>", Localization.Fill("<b>{0}</b>", "<b>Mika"));
}
