using System.Globalization;

namespace Engine;

/// <summary>
/// Texts in the player's language. A text is asked for by its term: the category, a slash and the term's own name, as in "Common/yes".
/// Texts shipped with the program are there from the start; further sources go before them.
/// </summary>
public static class Localization
{
    /// <summary>Called when visible texts must be written anew: the language has changed, or the texts themselves.</summary>
    public static EventList LanguageChanged => Table.Changed;

    /// <summary>The English name of the current language, such as "Japanese".</summary>
    public static string CurrentLanguage => Culture.EnglishName;

    /// <summary>The code of the current language, such as "ja".</summary>
    public static string CurrentLanguageCode
    {
        get => Table.Code;
        set => Table.Code = value;
    }

    /// <summary>How the current language writes dates and numbers, whatever the system's is.</summary>
    public static CultureInfo Culture => CultureInfo.GetCultureInfo(Table.Code);

    /// <summary>All sources in the order in which they are asked.</summary>
    public static IReadOnlyList<TextSource> Sources => Table.Sources;

    /// <summary>Who is asked for assets that texts name, the first that has one first; then come the open bundles.</summary>
    public static IList<ITermAssets> AssetSources => Table.AssetSources;

    private static TextTable Table => Stage.Current.Service<TextTable>();

    /// <summary>The text of a term. What the current language lacks comes from another one; a term that no source has is answered itself.</summary>
    public static string Get(string term) => Table.Find(term) ?? Table.Report(term);

    /// <summary>The text of a term, or null where no source has one.</summary>
    public static string? Find(string term) => Table.Find(term);

    /// <summary>The text of a term with its placeholders filled; see <see cref="Fill"/>. A term may have the forms "_one" and "_none", for when the first value is 1 or 0.</summary>
    public static string Format(string term, params ReadOnlySpan<object?> values) =>
        Fill((values is [1, ..] ? Find(term + "_one") : values is [0, ..] ? Find(term + "_none") : null) ?? Get(term), values);

    /// <summary>Fills the placeholders {0}, {1} … of a text. A text whose placeholders are faulty stays as it is. What is filled in never acts as markup.</summary>
    public static string Fill(string text, params ReadOnlySpan<object?> values)
    {
        try
        {
            return string.Format(Culture, text, Array.ConvertAll(values.ToArray(), value => value is string words ? Label.Escape(words) : value));
        }
        catch (FormatException)
        {
            Log.Warning($"The placeholders of a text are faulty: {text}");
            return text;
        }
    }

    /// <summary>The asset whose name is the text of a term: a picture with words in it, say, that each language has its own of.</summary>
    public static T? FindAsset<T>(string term)
        where T : class
    {
        var name = Get(term);
        return AssetSources.Select(source => source.LoadFromBundle(name, typeof(T)) as T).FirstOrDefault(asset => asset is not null) ?? Bundle.Find<T>(name);
    }

    /// <summary>Every term of a category in all sources, in full.</summary>
    public static List<string> TermsOf(string category) => Table.TermsOf(category);

    /// <summary>The first source of an owner's name.</summary>
    public static TextSource? FindSource(string owner) => Table.FindSource(owner);

    /// <summary>Puts a source before all others.</summary>
    public static void AddSource(TextSource source) => Table.Add(source);

    public static void RemoveSource(TextSource source) => Table.Remove(source);

    /// <summary>Has every visible text written anew.</summary>
    public static void Refresh() => Table.Changed.Raise();
}
