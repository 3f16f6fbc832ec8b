using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>What compiler and loader must see alike in the types of members.</summary>
internal static class ValueTypes
{
    private static readonly MethodInfo generic = typeof(ValueTypes).GetMethod(nameof(ParseAs), BindingFlags.Static | BindingFlags.NonPublic)!;
    private static readonly ConcurrentDictionary<Type, Func<string, object>> parsers = new();

    /// <summary>What a list or array holds; null for everything else.</summary>
    public static Type? ItemType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType)
            return null;
        var generic = type.GetGenericTypeDefinition();
        var isList = generic == typeof(List<>) || generic == typeof(IReadOnlyList<>) || generic == typeof(IList<>) || generic == typeof(IEnumerable<>);
        return isList ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>A constructor that takes nothing but so many numbers, as that of a vector.</summary>
    public static ConstructorInfo? FromNumbers(Type type, int count) =>
        Array.Find(type.GetConstructors(), made => made.GetParameters() is { } parameters && parameters.Length == count && AreNumbers(parameters));

    /// <summary>How many numbers make a value of a type; empty where they cannot.</summary>
    public static IEnumerable<int> NumberCounts(Type type) =>
        type.GetConstructors().Select(made => made.GetParameters()).Where(parameters => parameters.Length > 0 && AreNumbers(parameters)).Select(parameters => parameters.Length).Distinct();

    /// <summary>The static member of a class that holds one of its own values: an ease, a common colour …</summary>
    public static MemberInfo? FindNamed(Type type, string name)
    {
        const BindingFlags Statics = BindingFlags.Public | BindingFlags.Static;
        return (MemberInfo?)Array.Find(type.GetFields(Statics), field => field.FieldType == type && field.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? Array.Find(type.GetProperties(Statics), property => property.PropertyType == type && property.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Whether a class reads its values from text itself.</summary>
    public static bool IsParsable(Type type) => Array.Exists(type.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IParsable<>));

    public static object Parse(Type type, string text) =>
        parsers.GetOrAdd(type, static type => generic.MakeGenericMethod(type).CreateDelegate<Func<string, object>>())(text);

    private static bool AreNumbers(ParameterInfo[] parameters) =>
        Array.TrueForAll(parameters, parameter => parameter.ParameterType == typeof(float) || parameter.ParameterType == typeof(int));

    private static object ParseAs<T>(string text)
        where T : IParsable<T>
        => T.Parse(text, CultureInfo.InvariantCulture);
}
