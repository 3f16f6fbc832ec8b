namespace Brannock.ScreenManagement;

/// <summary>What a screen is told when it opens: values by name. Each screen defines its own names.</summary>
public sealed class ScreenData
{
    private readonly Dictionary<string, object?> values = [];

    public void SetValue<T>(string name, T value) => values[name] = value;

    /// <summary>The value of a name if it is of the type; else none.</summary>
    public T? GetValue<T>(string valueName) => values.GetValueOrDefault(valueName) is T value ? value : default;

    public bool HasValue(string valueName) => values.ContainsKey(valueName);
}
