namespace Engine;

/// <summary>What a template gives one member: a text, a record's members, or one thing after the other for a list.</summary>
internal sealed class MemberValue(FillMember member)
{
    public FillMember Member { get; } = member;

    public Setting? Text { get; set; }

    /// <summary>The values of the record that stands in the member.</summary>
    public ValueSet? Record { get; set; }

    /// <summary>Records and objects, in the order of the source.</summary>
    public List<object> Items { get; } = [];

    /// <summary>The object that fills the member by its id.</summary>
    public (Node Node, Setting Id)? Filler { get; set; }

    /// <summary>What all this comes to: a number, text, list or record of values, or else an object, asset, named, parsed or call value.</summary>
    public object? Bound { get; set; }

    public bool IsEmpty => Text is null && Record is null && Filler is null && Items.Count == 0;
}
