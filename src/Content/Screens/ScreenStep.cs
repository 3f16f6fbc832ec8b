/*
 * Turns templates, text tables and the font list into bundles, and reports what does not fit
 * together. After gathers the names that templates may use, sorted by kind, and returns a step
 * whose callback runs Compile. Compile reads the texts first, because their terms are names for
 * the templates too, then compiles, groups the templates by BundleOf, adds texts and fonts to the
 * same writers and writes them out. Mistakes do not stop it: they are collected in a file beside
 * the bundles.
 */
using System.Text;
using Brannock.ScreenManagement;
using Content.Building;
using Content.Sounds;
using Engine;

namespace Content.Screens;

/// <summary>
/// Compiles the templates and packs them: what stands in templates/home goes into the bundle "pref_home", each scene into one of its own.
/// A language also has a bundle of its own, which a game loads that changes to it.
/// </summary>
internal static class ScreenStep
{
    public const string Name = "screens";

    /// <summary>Holds the mistakes of the last run, a line each.</summary>
    public const string MistakeFile = "mistakes.txt";

    private const string Templates = "templates";
    private const string Texts = "texts";
    /// <summary>
    /// Relative to Sources.Folder, as Templates and Texts are.
    /// </summary>
    private const string Code = "../Client";
    private const string Languages = "pref_languages";
    private const string Fonts = "fonts";
    private const string FontBundle = "rtx_fonts";

    /// <param name="made">The bundles that are there already, with the names that templates may use.</param>
    public static Step After(IEnumerable<MadeBundle> made)
    {
        // Several bundles can hold assets of one kind, so their lists are merged into one set for
        // each kind.
        var names = made.SelectMany(bundle => bundle.Assets).GroupBy(kind => kind.Key, kind => kind.Value)
            .ToDictionary(kind => kind.Key, IReadOnlySet<string> (lists) => lists.SelectMany(list => list).ToHashSet());
        foreach (var category in SoundSteps.Categories)
            names[category.Key] = category.ToHashSet();
        names["sound"] = Sets.Of<SoundSet>().SelectMany(set => set.Sounds.Keys).ToHashSet();
        return new Step(Name, ["Screens", Templates, Texts, FontList.File], output => Compile(output, names))
        {
            Code = [typeof(TemplateCompiler), typeof(Brannock.UI.UIBase)],
            Circumstances = string.Join(' ', names.Keys.Order().SelectMany(kind => names[kind].Order(StringComparer.Ordinal).Prepend(kind))),
        };
    }

    private static void Compile(Output output, Dictionary<string, IReadOnlySet<string>> names)
    {
        var texts = TextList.Read(Path.Combine(Sources.Folder, Texts));
        var categories = texts.Select(text => text.Category).ToHashSet();
        // Works on a copy, since the step's callback holds the dictionary from After and a second
        // run must find it unchanged. Categories count as TextAsset names because AddTexts packs a
        // text under each of them.
        names = new(names) { ["term"] = texts.SelectMany(text => text.Terms).ToHashSet(), [nameof(TextAsset)] = categories };
        var (templates, errors) = new TemplateCompiler([typeof(Brannock.UI.UIBase).Assembly], names).CompileFolder(Path.Combine(Sources.Folder, Templates));

        var bundles = templates.GroupBy(BundleOf).ToDictionary(bundle => bundle.Key, bundle =>
        {
            var writer = new BundleWriter();
            foreach (var template in bundle)
                writer.Add(template);
            return writer;
        });
        AddTexts(bundles, texts);
        AddFonts(bundles);
        foreach (var text in texts)
            output.Write($"shipped/texts/{text.Category}.csv", Encoding.UTF8.GetBytes(text.Csv));
        // Only the file name is kept: home/deck.sample.json becomes samples/deck.json.
        foreach (var sample in Directory.GetFiles(Path.Combine(Sources.Folder, Templates), "*.sample.json", SearchOption.AllDirectories))
            output.Write($"samples/{Path.GetFileName(sample).Replace(".sample", "", StringComparison.Ordinal)}", File.ReadAllBytes(sample));

        foreach (var (name, writer) in bundles)
            output.WriteBundle(name, writer);
        IEnumerable<string> mistakes =
        [
            .. texts.SelectMany(text => text.Mistakes),
            .. CodeCheck.FindTerms(Path.Combine(Sources.Folder, Code), names["term"]),
            .. CodeCheck.FindScreens(Path.Combine(Sources.Folder, Code), templates.Where(IsScreen).Select(template => template.Name).ToHashSet()),
            .. FindUnoffered(templates),
            .. errors.Select(error => $"{Templates}/{error}"),
        ];
        // Written even when there is no mistake, and then empty.
        output.Write(MistakeFile, Encoding.UTF8.GetBytes(string.Concat(mistakes.Select(mistake => mistake + "\n"))));
    }

    /// <summary>A manager offers a screen through a group, or by naming its template.</summary>
    private static IEnumerable<string> FindUnoffered(IReadOnlyList<CompiledTemplate> templates)
    {
        // A reference from any template is enough, whether or not that template is a screen.
        var named = templates.SelectMany(template => template.References).ToHashSet();
        return from template in templates
               where IsScreen(template) && template.Groups.Count == 0 && !named.Contains(template.Name)
               select $"{Templates}/{template.Place}: error: No manager offers {template.Name}; let it join a group, as in joins=\"MenuDialogs\".";
    }

    private static bool IsScreen(CompiledTemplate template) => template.Components.Any(typeof(ScreenBase).IsAssignableFrom);

    private static void AddTexts(Dictionary<string, BundleWriter> bundles, IReadOnlyList<TextList> texts)
    {
        // A template folder called "languages" would already have made this bundle through
        // BundleOf, so an existing writer is kept and added to. The same goes for the fonts in
        // AddFonts.
        bundles.TryAdd(Languages, new BundleWriter());
        foreach (var text in texts)
            bundles[Languages].AddText(text.Category, text.Csv);
        foreach (var language in TextList.Languages)
        {
            // A category's name stands between marks, but its table has only the end mark,
            // [/qecsv]. The categories follow each other with nothing between.
            var whole = texts.Select(text => $"[qecategory]{text.Category}[/qecategory]{text.In(language)}[/qecsv]");
            // Can't replace a bundle of templates, as those names begin with "sce_", "pref_" or
            // "rtx_".
            bundles[language] = new BundleWriter();
            bundles[language].AddText("manifest", string.Concat(whole));
        }
    }

    private static void AddFonts(Dictionary<string, BundleWriter> bundles)
    {
        bundles.TryAdd(FontBundle, new BundleWriter());
        foreach (var (name, families) in FontList.Read())
            bundles[FontBundle].AddFont(name, families);
    }

    /// <summary>
    /// The kind is tested first, so a scene gets its own bundle whatever its folder. Otherwise the
    /// topmost folder decides: "Home/cards" gives "pref_home". Only templates directly in "fonts"
    /// join the font bundle; "fonts/old" gives "pref_fonts".
    /// </summary>
    private static string BundleOf(CompiledTemplate template) =>
        template.Kind == TemplateKind.Scene ? "sce_" + template.Name.ToLowerInvariant()
        : template.Folder.Length == 0 ? "pref_common"
        : template.Folder == Fonts ? FontBundle
        : "pref_" + template.Folder.Split('/')[0].ToLowerInvariant();
}
