/*
 * Runs LanguageManager against languages that are whole, damaged, empty or absent, and checks
 * texts, settings, saved files and log lines. The constructor serves the language bundles and
 * brings up a manager through Start, which leaves the game in Japanese. Change loads a language
 * and steps the stage until the request is done. Saving goes through SaveQueue, so a test finishes
 * the queue before it looks at files.
 */
using Brannock.Utility;
using Engine;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Client.Tests;

/// <summary>The game's texts, and other languages while it runs.</summary>
public sealed class LanguageTests : IDisposable
{
    /// <summary>
    /// Each category is a name in tags followed by its own CSV up to the closing tag; here there
    /// are two, Common and Title.
    /// </summary>
    private const string English = "[qecategory]Common[/qecategory]key,en\nyes,Yes\nno,No\n[/qecsv][qecategory]Title[/qecategory]key,en\nname,Ninefold\n[/qecsv]";

    private readonly LogLines log = new();
    private readonly StartedGame game;
    private readonly LanguageManager languages;

    public LanguageTests()
    {
        // The fr text first holds a copy whose Title header lacks the language column, then a
        // whole copy, so one bad category must spoil the language. The bundle it has no usable
        // asset, and zz, asked for below, is not served at all.
        game = new StartedGame(
            GameTexts.Bundle,
            new MadeBundle("en", "version=7," + English) { Asset = "manifest" },
            new MadeBundle("fr", English.Replace(",en\nname", "\nname") + English) { Asset = "manifest" },
            new MadeBundle("it", ""));
        languages = Start();
    }

    public void Dispose()
    {
        game.Dispose();
        log.Dispose();
    }

    [Fact]
    public void TheRunningGameChangesItsLanguageAndTheNextStartKeepsIt()
    {
        var label = new SceneObject("Text").AddComponent<Label>();
        label.Term = "Common/yes";
        Assert.Equal("はい", label.Text);
        var changes = new List<string>();
        languages.OnLanguageChanged += (old, now) => changes.Add($"{old} {now}");

        var request = languages.LoadLanguage("en", -1, false);
        // While one change runs, a second is refused: it returns null and logs that the language
        // is being changed.
        Assert.Null(languages.LoadLanguage("ja", -1, false));
        Assert.Contains("言語は変更中です", log.Take());
        game.Stage.Await(() => request!.IsDone);
        Assert.Equal(("Yes", "en", "en"), (label.Text, languages.CurrentLanguageCode, GameDatabase.PlayerSettings.CurrentLanguageCode));
        var file = PlayerFolder.PathOf("data", "loc", "en.loc");
        SaveQueue.Finish();
        var saved = JObject.Parse(File.ReadAllText(file));
        // The 7 comes from the "version=7," in front of the text, and Title is the second
        // category.
        Assert.Equal(("en", 7, "Title", "key,en\nname,Ninefold\n"), ((string?)saved["languageCode"], (int)saved["version"]!, (string?)saved["categories"]![1]!["Name"], (string?)saved["categories"]![1]!["CsvData"]));

        // What was loaded once is there at once, and again when the newest has come.
        File.WriteAllText(PlayerFolder.PathOf("data", "loc", "xx.loc"), """{"languageCode":"../xx","categories":[],"version":1}""");
        // Neither this file nor the one before may stop the next start. The code "../xx" would
        // lead out of the loc folder, so the test later checks that no xx.loc appeared there.
        File.WriteAllText(PlayerFolder.PathOf("data", "loc", "yy.loc"), "damaged");
        languages.SceneObject.Destroy();
        var next = Start();
        Assert.Equal(("Yes", "en"), (label.Text, GameDatabase.PlayerSettings.CurrentLanguageCode));
        // Sets the code back behind the manager's back, so the saved English is seen as a change
        // from ja.
        Localization.CurrentLanguageCode = "ja";
        next.OnLanguageChanged += (old, now) => changes.Add($"{old} {now}");
        request = next.LoadLanguage("en", -1, true);
        Assert.Equal("Yes", label.Text);
        game.Stage.Await(() => request!.IsDone);
        // The first entry is from the first manager. The second manager reports twice: ja en at
        // once from the saved file, then en en when the served text has come.
        Assert.Equal(["ja en", "ja en", "en en"], changes);
        Assert.False(File.Exists(PlayerFolder.PathOf("data", "xx.loc")));

        // Clearing all data takes the folder away too.
        SaveQueue.Finish();
        Directory.Delete(PlayerFolder.PathOf("data"), true);
        Change(next, "en");
        SaveQueue.Finish();
        Assert.True(File.Exists(file));

        // Nothing of them is left after the caches have been cleared.
        changes.Clear();
        GameUtility.ClearCache();
        next.LoadLanguage("en", -1, true);
        // The request is not awaited, so a change could be here just if a saved copy had been used
        // at once.
        Assert.Empty(changes);
    }

    [Theory]
    [InlineData("fr", "Title: ")]
    [InlineData("it", "エラー：　アセットバンドル　it　には　it　というアセットが存在しません")]
    [InlineData("zz", "エラー：　アセットバンドル　zz　には　zz　というアセットが存在しません")]
    public void ALanguageThatCannotBeLoadedChangesNothingForLong(string code, string line)
    {
        Change(languages, code);
        Assert.Contains(line, log.Take());
        // The bundle must be released after a failure too.
        Assert.False(Brannock.AssetBundles.AssetBundles.IsBundleLoaded(code));
        Assert.Equal(("ja", "ja", false), (Localization.CurrentLanguageCode, GameDatabase.PlayerSettings.CurrentLanguageCode, File.Exists(PlayerFolder.PathOf("data", "loc", code + ".loc"))));
        Change(languages, "en");
        Assert.Equal("en", Localization.CurrentLanguageCode);

        // No source has this name. The changes must still come to an end, or the second one would
        // be refused as already running.
        languages.GlobalSourceName = "nobody";
        Change(languages, "ja");
        Change(languages, "ja");
        Assert.DoesNotContain("言語は変更中です", log.Take());
    }

    [Fact]
    public void ALanguageThatCannotBeSavedIsSpokenAllTheSame()
    {
        // A file stands where the folder should be, so saving the language cannot succeed.
        File.WriteAllText(PlayerFolder.PathOf("data", "loc"), "in the way");
        var changes = new List<string>();
        languages.OnLanguageChanged += (old, now) => changes.Add($"{old} {now}");
        Change(languages, "en");
        Assert.Equal(["ja en"], changes);
    }

    [Fact]
    public void AllLanguagesMayComeFromTheSheetThatTheyAreWrittenIn()
    {
        languages.SceneObject.Destroy();
        Localization.AddSource(new TextSource("QeLanguages") { SheetAddress = $"{game.Server.Address}content/sheet.txt" });
        // The version is no number, which is logged but does not keep the texts from loading.
        File.WriteAllText(Path.Combine(game.ContentFolder, "sheet.txt"), "version=x," + English);
        var manager = new SceneObject("Languages").AddComponent<LanguageManager>();
        Change(manager, "en");
        Assert.Equal("Yes", Localization.Get("Common/yes"));
        Assert.Contains("バーションをパース出来ませんでした", log.Take());

        File.Delete(Path.Combine(game.ContentFolder, "sheet.txt"));
        // The sheet is gone by now, so the download fails; the request must still end.
        Change(manager, "ja");
        Assert.Contains("言語ダウンロードエラー", log.Take());
    }

    private LanguageManager Start()
    {
        var manager = game.Make("LanguageManager").GetComponent<LanguageManager>()!;
        manager.SetLanguageSettings();
        var request = manager.Initialize();
        game.Stage.Await(() => request.IsDone);
        return manager;
    }

    /// <summary>
    /// No other change may be running, as LoadLanguage would then return null and the wait would
    /// throw.
    /// </summary>
    private void Change(LanguageManager manager, string code)
    {
        var request = manager.LoadLanguage(code, -1, false)!;
        game.Stage.Await(() => request.IsDone, "The change has no end");
    }
}
