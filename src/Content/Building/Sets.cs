namespace Content.Building;

/// <summary>Finds what the features bring, so that no list has to name them.</summary>
internal static class Sets
{
    /// <summary>One object of each class of that kind, in the order of their names.</summary>
    public static IReadOnlyList<T> Of<T>() =>
    [
        .. typeof(Sets).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.FullName, StringComparer.Ordinal).Select(type => (T)Activator.CreateInstance(type)!),
    ];
}
