/// <summary>Named values that outlive a restart of the game.</summary>
public sealed class RestartSharedData
{
    private readonly Dictionary<string, object?> hashTable = [];

    /// <summary>Takes no values.</summary>
    public static RestartSharedData Empty { get; } = new();

    public void SetValue<T>(string name, T value)
    {
        if (this != Empty)
            hashTable[name] = value;
    }

    /// <summary>The default of the type when there is no such value of it.</summary>
    public T? GetValue<T>(string valueName) => hashTable.GetValueOrDefault(valueName) is T value ? value : default;

    public bool HasValue(string valueName) => hashTable.ContainsKey(valueName);

    public void Clear() => hashTable.Clear();

    public override string ToString() => string.Join(", ", hashTable.Select(entry => $"{entry.Key}={entry.Value}"));

    public static class HashKey
    {
        /// <summary>Set when the player has seen the opening already, and begins with the lessons at once.</summary>
        public const string OpeningSkip = "opening_skip";

        /// <summary>Set when the player was on their way back into a battle, so that they are not asked about it again.</summary>
        public const string BattleReturn = "battle_return";
    }
}
