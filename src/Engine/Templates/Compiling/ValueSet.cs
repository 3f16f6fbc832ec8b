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
