using System.Reflection;

namespace Engine;

/// <summary>Ends a message with what its author may have meant.</summary>
internal static class Hint
{
    /// <summary>The known name that is closest to a mistyped one, if any is close.</summary>
    public static string For(string name, IEnumerable<string> known)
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

    /// <summary>For a member that none of some classes lets templates fill: it may be there, but not marked.</summary>
    public static string ForMember(string name, IEnumerable<Type> classes, params IEnumerable<string> others)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;
        var known = classes.ToList();
        return known.Find(type => type.GetField(name, Any) is not null || type.GetProperty(name, Any) is not null) is { } owner
            ? $" {owner.Name}.{name} is not marked [Fill]."
            : For(name, known.SelectMany(type => FillTable.Of(type).Members).Select(member => member.Name).Concat(others));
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
