using System.Globalization;
using CsvHelper;

namespace Engine;

/// <summary>Texts by term and language that belong together.</summary>
/// <param name="owner">The name by which the source is found.</param>
public sealed class TextSource(string owner)
{
    private readonly Dictionary<string, Dictionary<string, string>> terms = [];

    public string Owner { get; } = owner;

    /// <summary>Where its newest tables are to be had as one text; empty when nowhere.</summary>
    public string SheetAddress { get; init; } = "";

    public IEnumerable<string> Terms => terms.Keys;

    /// <summary>
    /// Takes over the table of one category. Its first line names the columns: the term, then a language code for each column.
    /// </summary>
    /// <param name="category">Goes before each term, with a slash.</param>
    /// <param name="csv">The table.</param>
    /// <param name="merge">Whether the source keeps what it has and the table lacks; else the table replaces everything, other categories included.</param>
    /// <returns>What is wrong with the table, or null. A faulty table changes nothing.</returns>
    public string? Import(string category, string csv, bool merge)
    {
        var read = new Dictionary<string, Dictionary<string, string>>();
        try
        {
            Read(category, csv, read);
        }
        catch (Exception error) when (error is CsvHelperException or InvalidDataException)
        {
            return error.Message.Split('\n')[0].TrimEnd('\r');
        }

        if (!merge)
            terms.Clear();
        foreach (var (term, texts) in read)
        {
            if (!terms.TryAdd(term, texts))
                Merge(terms[term], texts);
        }

        return null;
    }

    /// <summary>The text in a language; else the one in the first language that has one. Null for an unknown term.</summary>
    internal string? Find(string term, string language)
    {
        if (!terms.TryGetValue(term, out var texts))
            return null;
        return texts.TryGetValue(language, out var text) ? text : texts.Values.FirstOrDefault("");
    }

    private static void Read(string category, string csv, Dictionary<string, Dictionary<string, string>> into)
    {
        using var reader = new CsvParser(new StringReader(csv), CultureInfo.InvariantCulture);
        if (!reader.Read())
            throw new InvalidDataException("The table has no first line with the languages.");
        var columns = reader.Record!;
        if (columns.Length < 2)
            throw new InvalidDataException("The table has no language.");
        while (reader.Read())
        {
            var key = reader[0];
            if (string.IsNullOrEmpty(key))
                continue;
            if (reader.Count > columns.Length)
                throw new InvalidDataException($"Line {reader.RawRow}: more texts than languages for {key}.");
            var texts = new Dictionary<string, string>();
            for (var column = 1; column < reader.Count; column++)
            {
                if (reader[column] is { Length: > 0 } text)
                    texts[columns[column]] = text;
            }

            into[$"{category}/{key}"] = texts;
        }
    }

    private static void Merge(Dictionary<string, string> old, Dictionary<string, string> added)
    {
        foreach (var (language, text) in added)
            old[language] = text;
    }
}
