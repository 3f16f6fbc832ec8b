/*
 * Runs the content builder in a temporary folder and checks what it makes, what it skips and which
 * mistakes in sources it reports. WriteSource lays out sources, Step describes a step that copies
 * one of them, and Build runs steps and returns the names of those that ran. Version and PathOf
 * then look into the output folder. Other tests call the checks of texts, code and tables
 * directly, or read finished bundles back with the game's own classes.
 */
using System.IO.Compression;
using System.Text;
using Brannock.AssetBundles;
using Content.Building;
using Content.Master;
using Content.Screens;
using Engine;
using Xunit;

namespace Content.Tests;

public sealed class BuilderTests : IDisposable
{
    /// <summary>
    /// One folder for each test case, holding sources, output and cache, and deleted with them in
    /// Dispose.
    /// </summary>
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly List<string> made = [];

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        WriteSource("a", "1");
        WriteSource("b", "1");
        Step[] both = [Step("a"), Step("b")];
        // A tuple is evaluated from left to right, so Version is read after the build has
        // finished.
        Assert.Equal(("a b", "1"), (Build(both), Version()));
        Assert.Equal(("", "1"), (Build(both), Version()));

        WriteSource("b", "2");
        Assert.Equal(("b", "2"), (Build(both), Version()));

        // The sources are unchanged, but an output that has gone missing is reason enough to run
        // its step again.
        File.Delete(PathOf("a"));
        Assert.Equal(("a", "3"), (Build(both), Version()));

        // Leaving out a step runs nothing, yet it is a change: the version rises, and the output
        // of the missing step disappears.
        Assert.Equal(("", "4"), (Build([Step("b")]), Version()));
        Assert.False(File.Exists(PathOf("a")));
        Assert.Equal("2", File.ReadAllText(PathOf("b")));
    }

    [Fact]
    public void A_build_that_breaks_off_is_finished_by_the_next()
    {
        WriteSource("a", "1");
        WriteSource("b", "1");
        Build([Step("a"), Step("b")]);
        WriteSource("a", "2");
        WriteSource("b", "2");
        // Only Make is exchanged, so b still counts as the same step and runs because its source
        // has changed.
        Assert.Throws<AggregateException>(() => Build([Step("a"), Step("b") with { Make = _ => throw new IOException() }]));

        // Both run again, also a, which had succeeded. The broken build has not used up a version
        // number.
        Assert.Equal(("a b", "2"), (Build([Step("a"), Step("b")]), Version()));
        Assert.Equal("2", File.ReadAllText(PathOf("a")));

        // Nor does what it has left behind pass for the old content, once its sources are as they were.
        WriteSource("a", "3");
        // The source of b is as before, so new Circumstances are what makes it run, and thereby
        // fail, after a may have been written with "3".
        Assert.Throws<AggregateException>(() => Build([Step("a"), Step("b") with { Make = _ => throw new IOException(), Circumstances = "new" }]));
        WriteSource("a", "2");
        Build([Step("a"), Step("b")]);
        Assert.Equal(("2", "3"), (File.ReadAllText(PathOf("a")), Version()));
    }

    /// <summary>Whether the step names its source, or finds it as it runs, on whatever thread.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_slow_step_is_not_run_again_for_sources_that_it_has_seen(bool isNamed)
    {
        var cache = new StepCache(Path.Combine(root, "cache"));
        // The second kind of step names no source and reads it in parallel, so the builder has to
        // learn of it from Sources.ReadLines, on other threads too.
        var step = isNamed ? Step("a") : new("a", [], output =>
        {
            made.Add("a");
            var texts = Enumerable.Range(0, 100).AsParallel().Select(_ => Sources.ReadLines(Path.Combine(root, "a")).Single()).ToList();
            output.Write(Manifests.PathOf(Manifests.Platform, "a"), Encoding.UTF8.GetBytes(texts.Distinct().Single()));
        });
        // Pairs of a source text and the steps expected to run. The last pair returns to "1" after
        // "2": nothing runs, but the output must be "1" again, which takes the cache and not just
        // the latest result.
        foreach (var (text, runs) in new[] { ("1", "a"), ("1", ""), ("2", "a"), ("1", "") })
        {
            WriteSource("a", text);
            Assert.Equal((runs, text), (Build([step with { IsSlow = true }], cache), File.ReadAllText(PathOf("a"))));
        }
    }

    [Fact]
    public void Texts_that_a_language_or_the_code_misses_are_found()
    {
        WriteSource("texts/Shop.csv", "key,ja,en\nbuy,買う,Buy\nsell,売る,\n");
        WriteSource("texts/packs/Shop.csv", "key,ja,en\npack_1,パック,Pack\nopen,,Open\n");
        WriteSource("code/Shop.cs", """
            Show("Shop/buy", $"Shop/pack_{id}", "Shop/pack_" + id, "credit/index.html");
            Show("Shop/bye", $"Shop/deck_{id}", Localization.Get("Shoop/buy"));
            """);

        // Two files named Shop.csv in different folders make one list, so the terms of both are
        // known under Shop.
        var shop = Assert.Single(TextList.Read(Path.Combine(root, "texts")));
        Assert.Equal(["texts/Shop.csv(3): error: sell is not in all languages.", "texts/packs/Shop.csv(3): error: open is not in all languages."], shop.Mistakes);
        // A term put together at run time is checked by its fixed beginning: "Shop/pack_" fits
        // pack_1, "Shop/deck_" fits nothing. "credit/index.html" passes, whereas "Shoop/buy" is
        // caught in its call to Localization.Get. Only the last word of each message is compared.
        Assert.Equal(["Shop/bye.", "Shop/deck_.", "Shoop/buy."], CodeCheck.FindTerms(Path.Combine(root, "code"), shop.Terms.ToHashSet()).Select(mistake => mistake.Split(' ')[^1]));
    }

    [Fact]
    public void A_screen_that_code_misspells_is_found()
    {
        // PakcDialog is to be found although it goes to a method other than the manager's. The
        // data key "callingScreen" and the name in the comment must not be reported.
        WriteSource("code/Shop.cs", """
            manager.ChangeScreen("ShopTop", data); manager.DisplayDialog<Pack>("PackDialog", null);
            manager.ChangeScreen("ShopTpo", data); manager.DisplayDialog<Pack>("PackDialgo", null);
            Open("PakcDialog", data.GetValue<Screen>("callingScreen"));
            // Not "OldDialog"
            """);
        WriteSource("code/spare/Old.cs", """Open("OldDialog");""");
        Assert.Equal(["ShopTpo.", "PackDialgo.", "PakcDialog."], CodeCheck.FindScreens(Path.Combine(root, "code"), new HashSet<string> { "ShopTop", "PackDialog" }).Select(mistake => mistake.Split(' ')[^1]));
    }

    [Fact]
    public void All_that_is_wrong_in_the_tables_is_told_at_once()
    {
        // The only figures there are, so lyon in the cards and son in the shields are mistakes.
        foreach (var figure in new[] { "lion", "heater", "sun" })
            WriteSource($"figures/{figure}.txt", "");
        // Each of these lists knows just the id 1, which is why kind 7 in two skill scripts is
        // reported.
        foreach (var list in new[] { "kinds", "homes", "expansions" })
            WriteSource($"tables/{list}.csv", "id,ja,en\n1,獣,Beast\n");
        WriteSource("tables/voices.csv", "figure,pitch,size,pace,swing,dullness,rough,flutter,air,speech\nlion,105,1.35,0.42,4,0.9,0.6,31,0.2,静かに。\n");
        WriteSource("tables/skills.csv", """
            id,ja,en,type,cost,script
            1,備え,Provision,Start,0,t4/f(0)/e51/1
            2,手がかり,Clue,Break,0,t4/f(0)/e51/1
            3,嵐,Clue,Break,0,t4/f(0)/e99/1
            4,号令,,Start,0,"t1/f(0,9,7)/e10/6"
            5,遠吠え,Howl,Start,0,"t1/f(0,9,7)/e10/6"
            """);
        // Shield 3 has four mistakes in one row, and all must be told. Its skill exists but is of
        // the type Start.
        WriteSource("tables/shields.csv", """
            number,rarity,figure,life,break_skill_id,beginner,line_ja,line_en
            1,N,heater+sun,2,2,yes,晴れ。,Clear.
            2,N,heater+sun,2,398,,雨。,Rain.
            3,XR,heater+son,two,1,yes,雪。,Snow.
            """);
        // The last row has a comma outside quotes and so one column too many; that is the only
        // thing reported about it.
        WriteSource("tables/cards.csv", """
            number,element,type,rarity,figure,tribe_1,tribe_2,level,hp,at,df,agi,rng,revival_sp,rankup_element_level,rankup_parameters,skills,beginner,line_ja,line_en
            1,Light,Unit,N,lion,1,1,2,60,40,8,3,1,1,7,"15,6,0,0,0",1 4,yes,静か。,Hush.
            2,Light,Unit,N,lyon,1,1,2,60,40,8,3,1,1,,,1 9 8,,朝。,Morning.
            3,Light,Unit,N,lion,1,1,2,60,40,8,3,1,1,,,1,yes,夜。,Night, again.
            """);
        // Light is a starter deck, so its cards must be marked for beginners, and card 2 is not.
        // Dawn holds card 2 as well, but is no starter deck and draws no complaint.
        WriteSource("tables/decks.csv", "key,element,starter,cards,shields\nLight,Light,yes,1 2 7,1\nDawn,Light,,1 2,1 2\n");
        WriteSource("tables/dialogues.csv", "id,first,second\n1,1,6\n");

        Assert.Equal(
            [
                "cards.csv(3): error: there is no figures/lyon.txt",
                "cards.csv(3): error: there is no skill 8",
                "cards.csv(3): error: there is no skill 9",
                "cards.csv(4): error: there are 21 columns, not 20; a text with a comma stands in quotes",
                "decks.csv(2): error: new players do not get card 2",
                "decks.csv(2): error: there is no card 7",
                "dialogues.csv(2): error: there is no card 6",
                "shields.csv(3): error: there is no skill 398",
                "shields.csv(4): error: life is not a number",
                "shields.csv(4): error: skill 1 is not of the type Break",
                "shields.csv(4): error: there is no figures/son.txt",
                "shields.csv(4): error: there is no rarity XR",
                "skills.csv(4): error: \"Clue\" stands at tables/skills.csv(3) already",
                "skills.csv(4): error: \"t4/f(0)/e99/1\" has an effect or a scope that does not exist",
                "skills.csv(5): error: a text is not in all languages",
                "skills.csv(5): error: there is no kind 7",
                "skills.csv(6): error: there is no kind 7",
            ],
            TableCheck.FindMistakes(root).Select(mistake => mistake["tables/".Length..]).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void The_game_learns_from_the_manifest_what_each_bundle_needs()
    {
        Build([
            MakeBundle("tex_leaves", writer => writer.AddPicture("leaf", [1, 2, 3])),
            MakeBundle("pref_tree", writer => writer.AddAtlas("tree", "leaf", "bark")),
            MakeBundle("pref_forest", writer => writer.AddAtlas("forest", "tree", "leaf")),
        ]);

        var manifest = CustomBundleManifestV2.Parse(Unpack(PathOf("Android_manifest")))!;
        Assert.True(manifest.IsLatestManifestVersion);
        Assert.Equal(["pref_forest", "pref_tree", "tex_leaves"], manifest.GetAllBundleNames());
        Assert.Equal(["pref_tree", "tex_leaves"], manifest.GetDependencies("pref_forest"));
        Assert.Equal(["tex_leaves"], manifest.GetDependencies("pref_tree"));
        // Size, checksum and hash are worked out anew from the file on disk and must agree with
        // its entry.
        Assert.All(manifest.GetEntries(), entry =>
            Assert.Equal(BundleInfo.Of(File.ReadAllBytes(PathOf(entry.Name))), new BundleInfo(entry.Size, entry.CheckSum, entry.Hash)));
    }

    [Fact]
    public void A_language_has_every_text_of_the_game()
    {
        // Made only for what its construction sets up; the object itself is not used.
        _ = new Stage();
        Build([ScreenStep.After([])]);
        var game = Bundle.FromFile("game", PathOf("pref_languages"));
        foreach (var language in new[] { "ja", "en" })
        {
            var (all, own) = (new TextSource("all"), new TextSource("own"));
            foreach (var table in game.LoadAll<TextAsset>())
                Assert.Null(all.Import(table.Name, table.Text, true));
            foreach (var table in LocUtil.ParseQeData(Bundle.FromFile(language, PathOf(language)).Load<TextAsset>("manifest")!.Text))
                Assert.Null(own.Import(table.Name, table.CsvData, true));

            Localization.CurrentLanguageCode = language;
            // Two empty sources would compare as equal, so this makes sure that there is something
            // to compare.
            Assert.NotEmpty(own.Terms);
            Assert.Equal(Read(all), Read(own));
        }
    }

    private static string Read(TextSource source)
    {
        // The source is added only while it is read, so the two that are compared cannot answer
        // for each other.
        Localization.AddSource(source);
        var texts = string.Join('\n', source.Terms.Order(StringComparer.Ordinal).Select(term => $"{term}: {Localization.Get(term)}"));
        Localization.RemoveSource(source);
        return texts;
    }

    private static string Unpack(string file)
    {
        // The manifest is Base64 text inside a GZip stream, so it is unpacked first and decoded
        // afterwards.
        using var text = new StreamReader(new GZipStream(File.OpenRead(file), CompressionMode.Decompress));
        return Encoding.UTF8.GetString(Convert.FromBase64String(text.ReadToEnd()));
    }

    private void WriteSource(string name, string text) => Files.Write(Path.Combine(root, name), Encoding.UTF8.GetBytes(text));

    private Step Step(string name) => new(name, [Path.Combine(root, name)], output =>
    {
        // Guards the list in case steps run at the same time, since List<string> does not support
        // adding from several threads.
        lock (made)
            made.Add(name);
        output.Write(Manifests.PathOf(Manifests.Platform, name), File.ReadAllBytes(Path.Combine(root, name)));
    });

    /// <summary>
    /// The bundle is filled when the step runs, not when it is described. Such a step names no
    /// sources and does not appear in what Build returns.
    /// </summary>
    private static Step MakeBundle(string name, Action<BundleWriter> fill) => new(name, [], output =>
    {
        var writer = new BundleWriter();
        fill(writer);
        output.WriteBundle(name, writer);
    });

    /// <returns>The steps that ran.</returns>
    private string Build(IReadOnlyList<Step> steps, StepCache? cache = null)
    {
        made.Clear();
        // A new builder each time, so what it knows of earlier builds must come from the output
        // folder or the cache.
        var builder = new ContentBuilder(new ContentFolder(Path.Combine(root, "out")), cache);
        builder.Run(steps);
        // If a step throws, Run does not return and Finish is not reached, which is how the tests
        // leave a build half done.
        builder.Finish();
        // Sorted, because the order in which the steps ran is not part of the result.
        return string.Join(' ', made.Order());
    }

    /// <summary>
    /// The version is the name of the folder below bundles. PathOf relies on there being exactly
    /// one, as several names would be joined with spaces.
    /// </summary>
    private string Version() => string.Join(' ', Directory.GetDirectories(Path.Combine(root, "out", "bundles")).Select(Path.GetFileName));

    private string PathOf(string file) => Path.Combine(root, "out", "bundles", Version(), "Android", file);
}
