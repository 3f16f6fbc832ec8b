using System.Xml.Linq;

namespace Engine;

/// <summary>An object of a template while elements, parts and styles still add to it.</summary>
internal sealed class Node(XElement source, Node? parent)
{
    public XElement Source { get; set; } = source;

    public Node? Parent { get; set; } = parent;

    public List<Node> Children { get; } = [];

    public List<ValueSet> Components { get; } = [];

    /// <summary>What belongs to the object itself, as written: name, place, tag …</summary>
    public Dictionary<string, Setting> Own { get; } = [];

    /// <summary>Whether its element means nothing, which has been said; nothing more is expected of it.</summary>
    public bool IsUnknown { get; init; }

    /// <summary>Where it stands, once all is said.</summary>
    public Placement? Place { get; set; }

    /// <summary>The name by which whoever uses a part reaches the objects in it; it stays when they rename one.</summary>
    public string PartName { get; set; } = "";

    /// <summary>Attributes that others take over, under which name, and in which part they say so.</summary>
    public Dictionary<string, List<(Node Taker, string Name, XElement? Part)>> Takers { get; } = [];

    /// <summary>Classes of components that join when one of their members is named.</summary>
    public List<Type> Optional { get; } = [];

    /// <summary>Where elements go that stand inside this one: the object itself, unless one in its part takes the content.</summary>
    public Node Content => Takers.TryGetValue("content", out var takers) ? takers[^1].Taker.Content : this;

    /// <summary>Whether a template begins here, inside another one.</summary>
    public bool IsTemplate => Own.TryGetValue("template", out var template) && template.Text == "true";

    /// <summary>The drawing layer, which holds for all below too.</summary>
    public string Layer => Own.TryGetValue("layer", out var layer) ? layer.Text : Parent?.Layer ?? Layers.Default;

    public string Name => Own.TryGetValue("name", out var name) ? name.Text
        : Own.TryGetValue("id", out var id) ? id.Text.Replace("[]", "", StringComparison.Ordinal)
        : PartName;

    /// <summary>The first matching component; one that may join does so when it is asked for.</summary>
    public ValueSet? Component(Predicate<Type> match)
    {
        if (Components.Find(component => match(component.Type)) is { } present)
            return present;
        if (Optional.Find(match) is not { } type)
            return null;
        Optional.Remove(type);
        var component = new ValueSet(type, Source);
        Components.Insert(0, component);
        return component;
    }

    /// <summary>This object and all below it, parents first.</summary>
    public IEnumerable<Node> Tree() => Children.SelectMany(child => child.Tree()).Prepend(this);

    /// <summary>The nearest object of a name below this one.</summary>
    public Node? Below(Func<Node, bool> match, bool intoTemplates = true)
    {
        var next = new Queue<Node>(Children);
        while (next.TryDequeue(out var node))
        {
            if (match(node))
                return node;
            if (node.IsTemplate && !intoTemplates)
                continue;
            foreach (var child in node.Children)
                next.Enqueue(child);
        }

        return null;
    }
}
