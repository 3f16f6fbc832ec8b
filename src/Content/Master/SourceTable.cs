/*
 * Reads the CSV lists in the tables folder, either as typed records or as rows of text. Cards and
 * shields are read once and then shared, while Rows opens and reads its file at each call.
 */
using System.Globalization;
using CsvHelper;
using CsvHelper.Configuration;

namespace Content.Master;

/// <summary>The lists from which the master tables and the pictures are made.</summary>
internal static class SourceTable
{
    /// <summary>
    /// Read at first use, not at start-up; later changes to the file are not seen in the same run.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<CardSource>> allCards = new(() => Read<CardSource>("cards"));
    private static readonly Lazy<IReadOnlyList<ShieldSource>> allShields = new(() => Read<ShieldSource>("shields"));

    public static IReadOnlyList<CardSource> Cards => allCards.Value;

    public static IReadOnlyList<ShieldSource> Shields => allShields.Value;

    /// <summary>The rows of a list, each column by its name.</summary>
    public static IReadOnlyList<IReadOnlyDictionary<string, string>> Rows(string name)
    {
        // Keys keep the header's own spelling. A column name that stands twice throws.
        using var reader = Open(name);
        reader.Read();
        reader.ReadHeader();
        var columns = reader.HeaderRecord!;
        var rows = new List<IReadOnlyDictionary<string, string>>();
        while (reader.Read())
            rows.Add(columns.ToDictionary(column => column, column => reader.GetField(column)!));
        return rows;
    }

    private static IReadOnlyList<T> Read<T>(string name)
    {
        // GetRecords reads lazily, so the list must be filled before the reader is disposed.
        using var reader = Open(name);
        return reader.GetRecords<T>().ToList();
    }

    /// <summary>
    /// Makes headers fit property names: revival_sp and RevivalSp both become "revivalsp".
    /// </summary>
    private static CsvReader Open(string name) =>
        new(File.OpenText(Path.Combine(Sources.Folder, "tables", name + ".csv")), new CsvConfiguration(CultureInfo.InvariantCulture)
        {
            PrepareHeaderForMatch = header => header.Header.Replace("_", "", StringComparison.Ordinal).ToLowerInvariant(),
        });
}
