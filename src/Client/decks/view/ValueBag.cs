namespace Game.Decks;

/// <summary>Values of any kind by name.</summary>
/// <param name="other">Its values are taken over.</param>
/// <param name="staysEmpty">For a bag that all share: what is written to it is dropped.</param>
public abstract class ValueBag(ValueBag? other, bool staysEmpty)
{
    private readonly Dictionary<string, object?> values = other is null ? [] : new(other.values);

    public void SetValue<T>(string name, T value)
    {
        if (!staysEmpty)
            values[name] = value;
    }

    /// <summary>The value of a name if it is of the type; else none, 0 or false.</summary>
    public T? GetValue<T>(string name) => values.GetValueOrDefault(name) is T value ? value : default;

    public bool HasValue(string name) => values.ContainsKey(name);
}
