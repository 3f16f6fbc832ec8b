/*
 * Reads the tables of texts, checks them and writes them out again as CSV, with all languages or
 * with one. Read makes one list for each file name and passes every file of that name to Add,
 * which fills the rows and notes mistakes instead of throwing. The order of files matters, because
 * the first text for a key is the one that stays. Colour names are replaced during reading, so the
 * CSV holds only the finished tags.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Content.Pictures;
using CsvHelper;
using CsvHelper.Configuration;

namespace Content.Screens;

/// <summary>
/// The texts of one category, from all tables of its name: each has the columns key, ja and en.
/// Markup may name the palette's colours, as in <c>&lt;color=gold&gt;</c>.
/// </summary>
internal sealed partial class TextList(string category)
{
    /// <summary>
    /// The order is a rule: the header of each table must match it, and the texts of a row are
    /// found by their index here.
    /// </summary>
    public static readonly string[] Languages = ["ja", "en"];

    /// <summary>
    /// Keeps the keys in the order of reading. File tells a key repeated within one table from one
    /// that another table has already.
    /// </summary>
    private readonly OrderedDictionary<string, (string File, string[] Texts)> rows = [];
    private readonly List<string> mistakes = [];

    public string Category => category;

    /// <summary>The full terms, as templates and code name them.</summary>
    public IEnumerable<string> Terms => rows.Keys.Select(key => $"{category}/{key}");

    /// <summary>What is wrong in the tables, with file and line.</summary>
    public IReadOnlyList<string> Mistakes => mistakes;

    /// <summary>The table with all languages.</summary>
    public string Csv => ToCsv(Languages);

    /// <summary>Reads the tables in a folder and, after them, those in the folders below.</summary>
    public static IReadOnlyList<TextList> Read(string folder)
    {
        var lists = new SortedDictionary<string, TextList>(StringComparer.Ordinal);
        var files = Directory.GetFiles(folder, "*.csv", SearchOption.AllDirectories);
        // A folder's path sorts before the paths below it, so its texts are read first and win
        // over those of the same key further down.
        foreach (var file in files.OrderBy(file => Path.GetDirectoryName(file), StringComparer.Ordinal))
        {
            var category = Path.GetFileNameWithoutExtension(file);
            lists.TryAdd(category, new TextList(category));
            lists[category].Add(Path.GetRelativePath(Path.GetDirectoryName(folder)!, file), File.ReadAllText(file));
        }

        return [.. lists.Values];
    }

    /// <summary>The table with the texts of one language alone.</summary>
    public string In(string language) => ToCsv(language);

    private string ToCsv(params string[] languages)
    {
        var table = new StringWriter();
        using var writer = new CsvWriter(table, CultureInfo.InvariantCulture);
        WriteRow("key", languages);
        // The language must be one of Languages; for another, IndexOf gives -1 and the access
        // throws.
        foreach (var (key, row) in rows)
            WriteRow(key, languages.Select(language => row.Texts[Array.IndexOf(Languages, language)]));
        // The writer buffers, so without this the string could lack its last rows.
        writer.Flush();
        return table.ToString();

        void WriteRow(string key, IEnumerable<string> texts)
        {
            foreach (var field in texts.Prepend(key))
                writer.WriteField(field);
            writer.NextRecord();
        }
    }

    private void Add(string file, string csv)
    {
        using var reader = new CsvParser(new StringReader(csv), new CsvConfiguration(CultureInfo.InvariantCulture)
        {
            BadDataFound = bad => mistakes.Add($"{file}({bad.Context.Parser!.RawRow}): error: A quotation mark is not closed."),
        });
        // An empty file fails here too. A wrong header rejects the whole table, as its columns
        // could not be matched to languages.
        if (!reader.Read() || reader.Record is not ["key", .. var languages] || !languages.SequenceEqual(Languages))
        {
            mistakes.Add($"{file}(1): error: The first line must be key,{string.Join(',', Languages)}.");
            return;
        }

        while (reader.Read())
        {
            var (key, texts) = (reader[0], reader.Record![1..]);
            var place = $"{file}({reader.RawRow})";
            // A row with a mistake is kept all the same, so its term exists and isn't reported
            // again wherever it is used.
            if (FindMistake(texts) is { } mistake)
                mistakes.Add($"{place}: error: {key} {mistake}.");
            // Cuts surplus columns and fills missing ones with null, which becomes an empty text
            // below.
            Array.Resize(ref texts, Languages.Length);
            if (rows.TryAdd(key, (file, Array.ConvertAll(texts, text => WithColors(text ?? "", place)))))
                continue;
            if (rows[key].File == file)
                mistakes.Add($"{place}: error: {key} is there twice.");
            else
                Console.WriteLine($"{place}: warning: {key} is in {rows[key].File} already, whose text counts.");
        }
    }

    /// <summary>
    /// The counts are checked before the placeholders, so that only complete rows are compared. The
    /// result completes a sentence that begins with the key.
    /// </summary>
    private static string? FindMistake(string[] texts) =>
        texts.Length > Languages.Length ? "has too many columns; a text with a comma stands in quotes"
        : texts.Length < Languages.Length || Array.Exists(texts, string.IsNullOrEmpty) ? "is not in all languages"
        : texts.DistinctBy(Placeholders).Count() > 1 ? "has other placeholders in each language"
        : null;

    /// <summary>
    /// A colour of 255, 204, 0 gives &lt;color=#ffcc00&gt;. An unknown name is noted and its tag
    /// left as it stands; tags with a hex value don't match and pass through.
    /// </summary>
    private string WithColors(string text, string place) => ColorName().Replace(text, tag =>
    {
        if (Palette.Find(tag.Groups[1].Value) is { } color)
            return $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}>";
        mistakes.Add($"{place}: error: There is no colour {tag.Groups[1].Value}.");
        return tag.Value;
    });

    [GeneratedRegex("<color=([a-z]+)>")]
    private static partial Regex ColorName();

    /// <summary>
    /// Gives the digits in rising order, once each, so "{1} of {0}" and "{0}: {1}, {0}" both give
    /// "01". The closing brace isn't looked for, which lets {0:N0} count as {0}.
    /// </summary>
    private static string Placeholders(string text) =>
        string.Concat(Enumerable.Range(0, 10).Where(number => text.Contains($"{{{number}", StringComparison.Ordinal)));
}
