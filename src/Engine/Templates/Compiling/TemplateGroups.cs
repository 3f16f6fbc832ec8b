using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Lists that are never written out: a template says <c>joins="Dialogs"</c>, itself or through what it is built on, and <c>all:Dialogs</c> or
/// <c>template:all:Dialogs</c> in any attribute stands for the names of all that do. A kind of the compiler's names counts as a group too.
/// </summary>
internal sealed partial class TemplateGroups(TemplateLibrary library, IReadOnlyDictionary<string, IReadOnlySet<string>> names)
{
    public const string Attribute = "joins";

    /// <summary>The groups of a template; the nearest <c>joins</c> counts, also an empty one.</summary>
    public string[] Of(Definition definition) => FindJoins(definition)?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>Writes the members' names in place of every group in the sources.</summary>
    public void Expand(ErrorList errors)
    {
        var members = library.All.Where(definition => definition.IsLoadable)
            .SelectMany(Of, (definition, group) => (Group: group, Definition: definition)).ToLookup(member => member.Group, member => member.Definition);
        var listed = new HashSet<string>();
        foreach (var attribute in library.All.SelectMany(definition => definition.Element.DescendantsAndSelf()).Attributes())
        {
            if (attribute.Value.Contains("all:", StringComparison.Ordinal))
                attribute.Value = Mention().Replace(attribute.Value, mention => List(mention.Groups["group"].Value, mention.Groups["prefix"].Value));
        }

        foreach (var group in members.Where(group => !listed.Contains(group.Key)))
        {
            foreach (var member in group)
                errors.Add(FindJoins(member)!, $"No list holds all:{group.Key}.{Hint.For(group.Key, listed)}");
        }

        string List(string group, string prefix)
        {
            listed.Add(group);
            var all = members[group].Select(member => member.Name).Union(names.TryGetValue(group, out var known) ? known : []);
            return string.Join(' ', all.Order(StringComparer.Ordinal).Select(name => prefix + name));
        }
    }

    private XAttribute? FindJoins(Definition definition)
    {
        var passed = new List<Definition>();
        for (var at = definition; at is not null; at = at.Element.Attribute("is") is { } basis ? library.Find("part", basis.Value, basis, passed) : null)
        {
            if (at.Element.Attribute(Attribute) is { } joins)
                return joins;
            passed.Add(at);
        }

        return null;
    }

    [GeneratedRegex(@"(?<!\S)(?<prefix>template:)?all:(?<group>\w+)(?!\S)")]
    private static partial Regex Mention();
}
