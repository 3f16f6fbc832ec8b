using System.Globalization;
using Engine;
using Newtonsoft.Json;

/// <summary>All texts of a language, as they were loaded at one time.</summary>
public sealed class LanguageData
{
    private const string VersionTag = "version=";

    [JsonProperty("languageCode")]
    private string languageCode = "";

    [JsonProperty("categories")]
    private Category[] categories = [];

    [JsonProperty("version")]
    private long version;

    public LanguageData()
    {
    }

    public LanguageData(string languageCode, Category[] categories, long version)
    {
        this.languageCode = languageCode;
        this.categories = categories;
        this.version = version;
    }

    public string LanguageCode => languageCode;

    public Category[] Categories => categories;

    public long Version => version;

    /// <summary>Reads a text as services hand it out: "version=7," for the number, if it has one, and the categories behind each other.</summary>
    public static LanguageData Parse(string languageCode, string text) => new(languageCode, [.. LocUtil.ParseQeData(text)], ReadVersion(text));

    /// <summary>Whether a text can name a language. Codes become the names of files and bundles.</summary>
    public static bool IsCode(string? text) => text is { Length: > 0 } && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-');

    private static long ReadVersion(string text)
    {
        var start = text.IndexOf(VersionTag, StringComparison.Ordinal);
        if (start < 0)
            return 0;
        var number = text.AsSpan(start + VersionTag.Length);
        var end = number.IndexOf(',');
        if (end >= 0 && long.TryParse(number[..end], NumberStyles.Integer, CultureInfo.InvariantCulture, out var version))
            return version;
        Log.Error("[DummyHttpServer]: Googleからの多言語データのバーションをパース出来ませんでした");
        return 0;
    }

    /// <summary>The texts that belong to one part of the game.</summary>
    public struct Category
    {
        [JsonProperty("Name")]
        public string Name;

        /// <summary>See <see cref="TextSource.Import"/>.</summary>
        [JsonProperty("CsvData")]
        public string CsvData;
    }
}
