/*
 * Lists a record type's members by reflection and keeps the result per type, so later calls to
 * Members skip the search.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The members of a plain record marked with <see cref="FillAttribute"/>: every field and writable property counts.</summary>
public static class FillRecord
{
    private static readonly ConcurrentDictionary<Type, FillMember[]> known = new();

    public static IReadOnlyList<FillMember> Members(Type type) => known.GetOrAdd(type, Find);

    private static FillMember[] Find(Type type)
    {
        var members = new List<FillMember>();
        // Reflection on a derived type leaves out the private fields of its bases, so each level
        // is asked for its own; the derived type's members come first.
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            members.AddRange(at.GetFields(Own).Where(f => f.IsPublic || f.IsDefined(typeof(FillAttribute))).Select(f => new FillMember(f)));
            members.AddRange(at.GetProperties(Own).Where(p => p is { CanRead: true, CanWrite: true }).Select(p => new FillMember(p)));
        }

        return [.. members];
    }
}
