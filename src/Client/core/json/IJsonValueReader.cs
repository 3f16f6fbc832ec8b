namespace Brannock.Serialization;

/// <summary>
/// Reads plain values while a record is offered a property. A read whose name is that of the property takes its value and answers
/// whether it fits; every other read answers false and leaves the field as it is, so a record can offer its fields one after the other.
/// </summary>
public interface IJsonValueReader
{
    /// <summary>The property that is offered. After a nested record was read, it is the last one met inside that.</summary>
    string PropertyName { get; }

    bool Is(string name);

    bool Read(string name, out bool value);
    bool Read(string name, out bool? value);
    bool Read(string name, out bool?[]? array);
    bool Read(string name, out bool[]? array);
    bool Read(string name, out DateTime value);
    bool Read(string name, out DateTime? value);
    bool Read(string name, out DateTime?[]? array);
    bool Read(string name, out DateTime[]? array);
    bool Read(string name, out double value);
    bool Read(string name, out double? value);
    bool Read(string name, out double?[]? array);
    bool Read(string name, out double[]? array);
    bool Read(string name, out float value);
    bool Read(string name, out float? value);
    bool Read(string name, out float?[]? array);
    bool Read(string name, out float[]? array);
    bool Read(string name, out int value);
    bool Read(string name, out int? value);
    bool Read(string name, out int?[]? array);
    bool Read(string name, out int[]? array);
    bool Read(string name, out uint value);
    bool Read(string name, out uint? value);
    bool Read(string name, out uint?[]? array);
    bool Read(string name, out uint[]? array);
    bool Read(string name, out long value);
    bool Read(string name, out long? value);
    bool Read(string name, out long?[]? array);
    bool Read(string name, out long[]? array);
    bool Read(string name, out short value);
    bool Read(string name, out short? value);
    bool Read(string name, out short?[]? array);
    bool Read(string name, out short[]? array);
    bool Read(string name, out string? value);

    bool Read(string name1, out int value1, string name2, out int value2);
    bool Read(string name1, out int value1, string name2, out int value2, string name3, out int value3);
    bool Read(string name1, out int value1, string name2, out int value2, string name3, out int value3, string name4, out int value4);
    bool Read(string name1, out string? value1, string name2, out string? value2);
    bool Read(string name1, out string? value1, string name2, out string? value2, string name3, out string? value3);
    bool Read(string name1, out string? value1, string name2, out string? value2, string name3, out string? value3, string name4, out string? value4);

    bool Read(string name, out string?[]? array);

    /// <summary>Reads a member's name in any case, or a number.</summary>
    /// <param name="name">The property.</param>
    /// <param name="value">The field.</param>
    /// <param name="underScore">Whether underscores in the text do not count.</param>
    bool Read<T>(string name, out T value, bool underScore)
        where T : struct, Enum;

    bool Read(string name, out Dictionary<string, bool?>? dictionary);
    bool Read(string name, out Dictionary<string, bool>? dictionary);
    bool Read(string name, out Dictionary<string, DateTime?>? dictionary);
    bool Read(string name, out Dictionary<string, DateTime>? dictionary);
    bool Read(string name, out Dictionary<string, double?>? dictionary);
    bool Read(string name, out Dictionary<string, double>? dictionary);
    bool Read(string name, out Dictionary<string, float?>? dictionary);
    bool Read(string name, out Dictionary<string, float>? dictionary);
    bool Read(string name, out Dictionary<string, int?>? dictionary);
    bool Read(string name, out Dictionary<string, int>? dictionary);
    bool Read(string name, out Dictionary<string, long?>? dictionary);
    bool Read(string name, out Dictionary<string, long>? dictionary);
    bool Read(string name, out Dictionary<string, short?>? dictionary);
    bool Read(string name, out Dictionary<string, short>? dictionary);
    bool Read(string name, out Dictionary<string, string?>? dictionary);
    bool Read(string name, out Dictionary<string, Dictionary<string, int>?>? dictionary);

    /// <summary>Takes the next value as it comes: text, <see cref="long"/>, <see cref="double"/>, <see cref="bool"/>, <see cref="DateTime"/> or nothing.</summary>
    object? ReadRaw();
}
