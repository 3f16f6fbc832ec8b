/*
 * Answers a term by asking the sources from the front of the list, where Add puts each newcomer
 * ahead of the shipped texts that the constructor loaded. Whatever changes the answers later, be
 * it another language or a source added or removed, raises Changed, so that visible texts are
 * written anew.
 */
namespace Engine;

/// <summary>The sources and the language of one stage.</summary>
internal sealed class TextTable
{
    private readonly List<TextSource> sources = [];
    private readonly HashSet<string> reported = [];
    private string code = "ja";

    public TextTable()
    {
        LoadShipped();
    }

    public EventList Changed { get; } = new();

    public IReadOnlyList<TextSource> Sources => sources;

    public List<ITermAssets> AssetSources { get; } = [];

    public string Code
    {
        get => code;
        set
        {
            if (code == value)
                return;
            code = value;
            Changed.Raise();
        }
    }

    public string? Find(string term)
    {
        // The first source that knows the term wins, even if it has only another language and a
        // later source has the current one.
        foreach (var source in sources)
        {
            if (source.Find(term, code) is { } text)
                return text;
        }

        return null;
    }

    public string Report(string term)
    {
        // The set is never emptied, so a missing term is logged once although texts ask again and
        // again.
        if (reported.Add(term))
            Log.Warning($"No text for the term {term}");
        return term;
    }

    public List<string> TermsOf(string category)
    {
        // The slash keeps "Common" from also matching "CommonErrors/full".
        var start = category + "/";
        return [.. sources.SelectMany(source => source.Terms).Where(term => term.StartsWith(start, StringComparison.Ordinal)).Distinct()];
    }

    public TextSource? FindSource(string owner) => sources.Find(source => source.Owner == owner);

    public void Add(TextSource source)
    {
        sources.Insert(0, source);
        Changed.Raise();
    }

    public void Remove(TextSource source)
    {
        // A source that was not in the list changes no text, so nobody is called.
        if (sources.Remove(source))
            Changed.Raise();
    }

    /// <summary>Errors must find their words before anything has been downloaded.</summary>
    private void LoadShipped()
    {
        var folder = Path.Combine(Files.Shipped, "texts");
        if (!Directory.Exists(folder))
            return;
        var shipped = new TextSource("Shipped");
        foreach (var file in Directory.EnumerateFiles(folder, "*.csv").Order(StringComparer.Ordinal))
        {
            if (shipped.Import(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file), true) is { } error)
                Log.Error($"{file}: {error}");
        }

        sources.Add(shipped);
    }
}
