using System.Text.RegularExpressions;

namespace Content.Screens;

/// <summary>Finds the terms that code names and no table has.</summary>
internal static partial class TermCheck
{
    /// <summary>
    /// A literal counts as a term when it begins with a category, or is handed to Localization directly.
    /// One that the code goes on to complete must be the beginning of some term.
    /// </summary>
    public static IEnumerable<string> FindMistakes(string codeFolder, IReadOnlySet<string> terms)
    {
        var categories = terms.Select(term => term[..term.IndexOf('/')]).ToHashSet();
        return from file in Directory.GetFiles(codeFolder, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
               from line in File.ReadLines(file).Index()
               where !line.Item.TrimStart().StartsWith("//", StringComparison.Ordinal)
               from literal in Literal().Matches(line.Item)
               where literal.Groups["call"].Success || categories.Contains(literal.Groups["category"].Value)
               let term = literal.Groups["term"].Value
               where literal.Groups["more"].Success ? !terms.Any(known => known.StartsWith(term, StringComparison.Ordinal)) : !terms.Contains(term)
               select $"{Path.GetRelativePath(Sources.Folder, file)}({line.Index + 1}): error: There is no term {term}.";
    }

    [GeneratedRegex("""(?<call>Localization\.(Get|Format)\(\$?)?"(?<term>(?<category>\w+)/[\w.-]*)((?<more>\{|(?<=[_/])")|")""")]
    private static partial Regex Literal();
}
