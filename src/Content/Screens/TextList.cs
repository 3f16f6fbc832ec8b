using System.Globalization;
using System.Text.RegularExpressions;
using Content.Pictures;
using CsvHelper;

namespace Content.Screens;

/// <summary>The texts of one category: a table with the columns key, ja and en. Markup may name the palette's colours, as in <c>&lt;color=gold&gt;</c>.</summary>
/// <param name="Terms">The full terms, as templates name them.</param>
/// <param name="Mistakes">What is wrong in the table, with file and line.</param>
internal sealed partial record TextList(string Category, string Csv, IReadOnlyList<string> Terms, IReadOnlyList<string> Mistakes)
{
    public static readonly string[] Languages = ["ja", "en"];

    public static IReadOnlyList<TextList> Read(string folder) =>
        [.. Directory.GetFiles(folder, "*.csv").Order(StringComparer.Ordinal).Select(ReadOne)];

    /// <summary>The table with the texts of one language alone.</summary>
    public string In(string language)
    {
        using var reader = new CsvReader(new StringReader(Csv), CultureInfo.InvariantCulture);
        var table = new StringWriter();
        using var writer = new CsvWriter(table, CultureInfo.InvariantCulture);
        reader.Read();
        reader.ReadHeader();
        do
        {
            writer.WriteField(reader.GetField("key"));
            writer.WriteField(reader.GetField(language));
            writer.NextRecord();
        }
        while (reader.Read());
        writer.Flush();
        return table.ToString();
    }

    private static TextList ReadOne(string file)
    {
        var (category, csv) = (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
        var (terms, mistakes) = (new List<string>(), new List<string>());
        csv = ColorName().Replace(csv, tag =>
        {
            if (Palette.Find(tag.Groups[1].Value) is { } color)
                return $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}>";
            mistakes.Add($"texts/{category}.csv(1): error: There is no colour {tag.Groups[1].Value}.");
            return tag.Value;
        });
        using var reader = new CsvReader(new StringReader(csv), CultureInfo.InvariantCulture);
        reader.Read();
        reader.ReadHeader();
        while (reader.Read())
        {
            var key = reader.GetField(0)!;
            var texts = Array.ConvertAll(Languages, language => reader.GetField(language)!);
            var place = $"texts/{category}.csv({reader.Parser.RawRow}): error: {key}";
            if (terms.Contains($"{category}/{key}"))
                mistakes.Add($"{place} is there twice.");
            else if (Array.Exists(texts, string.IsNullOrEmpty))
                mistakes.Add($"{place} is not in all languages.");
            else if (Placeholders(texts[0]) != Placeholders(texts[1]))
                mistakes.Add($"{place} has other placeholders in each language.");
            terms.Add($"{category}/{key}");
        }

        return new TextList(category, csv, terms, mistakes);
    }

    [GeneratedRegex("<color=([a-z]+)>")]
    private static partial Regex ColorName();

    private static string Placeholders(string text) =>
        string.Concat(Enumerable.Range(0, 10).Where(number => text.Contains($"{{{number}", StringComparison.Ordinal)));
}
