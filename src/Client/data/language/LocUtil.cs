/// <summary>Reads the form in which all texts of the game travel as one.</summary>
public static class LocUtil
{
    private const string CategoryStart = "[qecategory]";
    private const string CategoryEnd = "[/qecategory]";
    private const string CsvEnd = "[/qecsv]";

    /// <summary>The categories of a text, up to the first that is not whole. What stands between them does not count.</summary>
    public static List<LanguageData.Category> ParseQeData(string text)
    {
        var categories = new List<LanguageData.Category>();
        var rest = text.AsSpan();
        while (TryCut(ref rest, CategoryStart, out _) && TryCut(ref rest, CategoryEnd, out var name) && TryCut(ref rest, CsvEnd, out var csv))
            categories.Add(new() { Name = name.ToString(), CsvData = csv.ToString() });
        return categories;
    }

    private static bool TryCut(ref ReadOnlySpan<char> text, string mark, out ReadOnlySpan<char> before)
    {
        var end = text.IndexOf(mark, StringComparison.Ordinal);
        before = end < 0 ? default : text[..end];
        text = end < 0 ? default : text[(end + mark.Length)..];
        return end >= 0;
    }
}
