using System.Xml.Linq;

namespace Engine;

/// <summary>What a template says about the members of one component, record or data object.</summary>
internal sealed class ValueSet(Type type, XObject source)
{
    private readonly Dictionary<string, MemberValue> values = [];

    public Type Type { get; private set; } = type;

    /// <summary>Where it was asked for.</summary>
    public XObject Source { get; private set; } = source;

    /// <summary>Whether a component starts switched on.</summary>
    public Setting? Enabled { get; set; }

    public IReadOnlyCollection<MemberValue> Values => values.Values;

    /// <summary>Gives a component's place and values to a class that is derived from it.</summary>
    public void Become(Type derived, XObject by)
    {
        Type = derived;
        Source = by;
    }

    public MemberValue? Find(string name) => FillTable.Of(Type).Find(name) is { } member ? Of(member) : null;

    public MemberValue Of(FillMember member)
    {
        if (!values.TryGetValue(member.Name, out var value))
            values[member.Name] = value = new MemberValue(member);
        return value;
    }

    public bool Has(FillMember member) => values.TryGetValue(member.Name, out var value) && !value.IsEmpty;
}

/// <summary>What a template gives one member: a text, a record's members, or one thing after the other for a list.</summary>
internal sealed class MemberValue(FillMember member)
{
    public FillMember Member { get; } = member;

    public Setting? Text { get; set; }

    /// <summary>The values of the record that stands in the member.</summary>
    public ValueSet? Record { get; set; }

    /// <summary>Records, texts and objects, in the order of the source.</summary>
    public List<object> Items { get; } = [];

    /// <summary>The object that fills the member by its id.</summary>
    public (Node Node, Setting Id)? Filler { get; set; }

    /// <summary>What all this comes to.</summary>
    public object? Bound { get; set; }

    public bool IsEmpty => Text is null && Record is null && Filler is null && Items.Count == 0;
}
