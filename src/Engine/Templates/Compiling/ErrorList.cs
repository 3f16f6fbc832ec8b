using System.Xml.Linq;

namespace Engine;

/// <summary>Collects the mistakes of one template.</summary>
internal sealed class ErrorList
{
    private readonly List<TemplateError> errors = [];

    public IReadOnlyList<TemplateError> All => errors;

    public void Add(XObject source, string message) => Add(SourceFile.Of(source).Path, SourceFile.LineOf(source), message);

    public void Add(string file, int line, string message)
    {
        var error = new TemplateError(file, line, message);
        if (!errors.Contains(error))
            errors.Add(error);
    }

    /// <summary>A hint for a mistyped name: the known name that is closest to it, if any is close.</summary>
    public static string Hint(string name, IEnumerable<string> known)
    {
        var best = "";
        var least = 1 + name.Length / 3;
        foreach (var candidate in known)
        {
            var distance = Distance(name, candidate, least);
            if (distance >= least && best.Length > 0 || distance > least)
                continue;
            least = distance;
            best = candidate;
        }

        return best.Length == 0 ? "" : $" Is \"{best}\" meant?";
    }

    /// <summary>How many letters must be changed, added or left out; upper and lower case count as the same.</summary>
    private static int Distance(string a, string b, int limit)
    {
        if (Math.Abs(a.Length - b.Length) > limit)
            return int.MaxValue;
        var row = new int[b.Length + 1];
        for (var j = 0; j <= b.Length; j++)
            row[j] = j;
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var same = char.ToUpperInvariant(a[i - 1]) == char.ToUpperInvariant(b[j - 1]) ? 0 : 1;
                (diagonal, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + same));
            }
        }

        return row[b.Length];
    }
}
