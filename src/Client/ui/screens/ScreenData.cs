namespace Brannock.ScreenManagement;

/// <summary>What a screen is told when it opens: values by name. Each screen defines its own names.</summary>
public sealed class ScreenData
{
    private readonly Dictionary<string, object?> hashTable;

    public ScreenData()
        : this(null)
    {
    }

    /// <summary>Takes over the names and values of another bag; the values themselves are shared.</summary>
    public ScreenData(ScreenData? other)
    {
        hashTable = other is null ? [] : new Dictionary<string, object?>(other.hashTable);
    }

    /// <summary>What a screen gets that is opened without data. It stays empty whatever is written to it.</summary>
    public static ScreenData Empty { get; } = new();

    /// <summary>Counts the writes, so that somebody can tell whether a bag is still as it was.</summary>
    internal int Version { get; private set; }

    public static ScreenData Of(params ReadOnlySpan<(string Name, object? Value)> values)
    {
        var data = new ScreenData();
        foreach (var (name, value) in values)
            data.SetValue(name, value);
        return data;
    }

    public void SetValue<T>(string name, T value)
    {
        if (ReferenceEquals(this, Empty))
            return;
        hashTable[name] = value;
        Version++;
    }

    /// <summary>The value of a name if it is of the type; else none, 0 or false.</summary>
    public T? GetValue<T>(string valueName) => hashTable.GetValueOrDefault(valueName) is T value ? value : default;

    /// <summary>Whether the name is there, be its value none.</summary>
    public bool HasValue(string valueName) => hashTable.ContainsKey(valueName);
}
