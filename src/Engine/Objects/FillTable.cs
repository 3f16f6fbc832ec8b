using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// The members of a class that templates fill. They are marked with <see cref="FillAttribute"/>, private and inherited ones too;
/// of a record that is marked as a whole, every public field and writable property counts.
/// </summary>
internal sealed class FillTable
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FillTable> known = new();

    private readonly FillMember[] members;

    private FillTable(Type type)
    {
        IsRecord = type.IsDefined(typeof(FillAttribute), true);
        var chain = new Stack<Type>();
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
            chain.Push(at);
        members = [.. chain.SelectMany(Declared)];
    }

    /// <summary>Whether the class is a plain record, of which every copy of an object gets one of its own.</summary>
    public bool IsRecord { get; }

    /// <summary>The base's members come first.</summary>
    public IReadOnlyList<FillMember> Members => members;

    public static FillTable Of(Type type) => known.GetOrAdd(type, static type => new FillTable(type));

    /// <summary>The member of a name; where none has it exactly, the one that differs only in upper and lower case.</summary>
    public FillMember? Find(string name) =>
        Array.FindLast(members, member => member.Name == name)
        ?? Array.FindLast(members, member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private IEnumerable<FillMember> Declared(Type level)
    {
        foreach (var field in level.GetFields(Own))
        {
            if (field.IsDefined(typeof(FillAttribute)) || (IsRecord && field.IsPublic))
                yield return new FillMember(field);
        }

        foreach (var property in level.GetProperties(Own))
        {
            if (property.IsDefined(typeof(FillAttribute), false) || (IsRecord && property is { CanWrite: true, GetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0))
                yield return new FillMember(property);
        }
    }
}
