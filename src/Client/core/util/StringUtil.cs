using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;

namespace Brannock.Utility;

/// <summary>Small operations on texts, and the compressed form in which texts are kept and sent.</summary>
public static class StringUtil
{
    private static readonly string[] sizeUnits = ["B", "KB", "MB", "GB", "TB"];

    /// <summary>The gzip of nothing, for which the library writes no byte at all.</summary>
    private static readonly byte[] emptyGzip = [0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 0xFF, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    public static IReadOnlyList<string> EmptyArray { get; } = [];

    /// <summary>Joins parts with exactly one separator between them, whether or not they bring their own.</summary>
    public static string Combine(IReadOnlyList<string> parts, string separator, bool endSeparator = false)
    {
        var text = new StringBuilder(parts.Count > 0 ? parts[0] : "");
        for (var i = 1; i < parts.Count; i++)
        {
            var part = parts[i];
            var ends = EndsWith(text, separator);
            var starts = part.StartsWith(separator, StringComparison.Ordinal);
            if (!ends && !starts)
                text.Append(separator);
            while (ends && part.StartsWith(separator, StringComparison.Ordinal))
                part = part[separator.Length..];
            text.Append(part);
        }

        if (endSeparator && !EndsWith(text, separator))
            text.Append(separator);
        return text.ToString();
    }

    public static string Combine(string part1, string part2, string separator, bool endSeparator = false) => Combine([part1, part2], separator, endSeparator);

    /// <summary>The first entry of a list that occurs in a text; -1 when none does.</summary>
    public static int ContainsAnyIndex(string text, IReadOnlyList<string>? list)
    {
        for (var i = 0; i < list?.Count; i++)
        {
            if (text.Contains(list[i], StringComparison.Ordinal))
                return i;
        }

        return -1;
    }

    public static bool ContainsAny(string text, IReadOnlyList<string>? list) => ContainsAnyIndex(text, list) >= 0;

    public static bool ContainsAnyLetter(string text) => text.Any(char.IsLetter);

    /// <summary>The text before its second capital: "Named" of "NamedBatting".</summary>
    public static string FirstWord(string text)
    {
        for (var i = 1; i < text.Length; i++)
        {
            if (char.IsUpper(text[i]))
                return text[..i];
        }

        return text;
    }

    /// <summary>Turns "NamedBatting" into "named_batting".</summary>
    public static string ConvertToUnderscore(string text)
    {
        var result = new StringBuilder();
        foreach (var letter in text)
        {
            if (char.IsUpper(letter) && result.Length > 0)
                result.Append('_');
            result.Append(char.ToLowerInvariant(letter));
        }

        return result.ToString();
    }

    /// <summary>A size in bytes as players read it.</summary>
    public static string FileSizeToString(double size)
    {
        var unit = 0;
        for (; size >= 1024 && unit < sizeUnits.Length - 1; unit++)
            size /= 1024;
        return $"{size:0.##} {sizeUnits[unit]}";
    }

    public static string EnsureLength(string text, int length) => text.PadRight(length);

    /// <summary>Cuts every longer run of line feeds down to a number of them.</summary>
    public static string TrimNewline(string text, int count) => Regex.Replace(text, $"\n{{{count + 1},}}", new string('\n', count));

    public static byte[] Compress(string text)
    {
        if (text.Length == 0)
            return [.. emptyGzip];
        var result = new MemoryStream();
        using (var gzip = new GZipStream(result, CompressionLevel.Optimal))
            gzip.Write(Encoding.ASCII.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(text))));
        return result.ToArray();
    }

    /// <summary>Reads a compressed text to its end and closes the stream.</summary>
    public static string CreateFromCompressedStream(Stream stream)
    {
        using var gzip = new GZipStream(stream, CompressionMode.Decompress);
        using var text = new StreamReader(gzip, Encoding.UTF8);
        return Encoding.UTF8.GetString(Convert.FromBase64String(text.ReadToEnd()));
    }

    private static bool EndsWith(StringBuilder text, string ending)
    {
        var start = text.Length - ending.Length;
        return start >= 0 && text.ToString(start, ending.Length) == ending;
    }
}
