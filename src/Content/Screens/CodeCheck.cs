using System.Text.RegularExpressions;

namespace Content.Screens;

/// <summary>Finds the terms and screens that code names by a literal and that do not exist.</summary>
internal static partial class CodeCheck
{
    /// <summary>
    /// A literal counts as a term when it begins with a category, or is handed to Localization directly.
    /// One that the code goes on to complete must be the beginning of some term.
    /// </summary>
    public static IEnumerable<string> FindTerms(string codeFolder, IReadOnlySet<string> terms)
    {
        var categories = terms.Select(term => term[..term.IndexOf('/')]).ToHashSet();
        return from line in LinesBelow(codeFolder)
               from literal in Term().Matches(line.Text)
               where literal.Groups["call"].Success || categories.Contains(literal.Groups["category"].Value)
               let term = literal.Groups["term"].Value
               where literal.Groups["more"].Success ? !terms.Any(known => known.StartsWith(term, StringComparison.Ordinal)) : !terms.Contains(term)
               select $"{line.Place}: error: There is no term {term}.";
    }

    /// <summary>A literal counts as a screen by its last word, or when it is handed to a manager directly.</summary>
    public static IEnumerable<string> FindScreens(string codeFolder, IReadOnlySet<string> screens) =>
        from line in LinesBelow(codeFolder)
        where !line.Place.Contains("/spare/", StringComparison.Ordinal)
        from literal in Screen().Matches(line.Text)
        let screen = literal.Groups["screen"].Value
        where !screens.Contains(screen)
        select $"{line.Place}: error: There is no screen {screen}.";

    /// <summary>The lines that are no comments.</summary>
    private static IEnumerable<(string Place, string Text)> LinesBelow(string codeFolder) =>
        from file in Directory.GetFiles(codeFolder, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        let name = Path.GetRelativePath(Sources.Folder, file).Replace('\\', '/')
        from line in File.ReadLines(file).Index()
        where !line.Item.TrimStart().StartsWith("//", StringComparison.Ordinal)
        select ($"{name}({line.Index + 1})", line.Item);

    [GeneratedRegex("""(?<call>Localization\.(Get|Format)\(\$?)?"(?<term>(?<category>\w+)/[\w.-]*)((?<more>\{|(?<=[_/])")|")""")]
    private static partial Regex Term();

    [GeneratedRegex("""\b(ChangeScreen|DisplayDialog)(<\w+>)?\("(?<screen>\w+)"|"(?<screen>[A-Z]\w*(Screen|Dialog))(?=")""")]
    private static partial Regex Screen();
}
