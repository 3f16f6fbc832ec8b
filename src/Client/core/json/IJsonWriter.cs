namespace Brannock.Serialization;

/// <summary>
/// Writes the properties of a record. Each call writes one whole property; what is absent is written as null.
/// </summary>
public interface IJsonWriter
{
    void Write(string propertyName, bool value);
    void Write(string propertyName, bool? value);
    void Write(string propertyName, DateTime value);
    void Write(string propertyName, DateTime? value);
    void Write(string propertyName, DateTimeOffset value);
    void Write(string propertyName, DateTimeOffset? value);
    void Write(string propertyName, double value);
    void Write(string propertyName, double? value);
    void Write(string propertyName, float value);
    void Write(string propertyName, float? value);
    void Write(string propertyName, Guid value);
    void Write(string propertyName, Guid? value);
    void Write(string propertyName, IJsonSerialize? value);
    void Write(string propertyName, int value);
    void Write(string propertyName, int? value);
    void Write(string propertyName, long value);
    void Write(string propertyName, long? value);
    void Write(string propertyName, short value);
    void Write(string propertyName, short? value);
    void Write(string propertyName, string? value);
    void Write(string propertyName, TimeSpan value);
    void Write(string propertyName, TimeSpan? value);
    void Write(string propertyName, uint value);
    void Write(string propertyName, uint? value);
    void Write(string propertyName, ulong value);
    void Write(string propertyName, ulong? value);
    void Write(string propertyName, ushort value);
    void Write(string propertyName, ushort? value);

    void Write(string propertyName, IReadOnlyList<string?>? list);
    void Write(string propertyName, IReadOnlyList<short>? list);
    void Write(string propertyName, IReadOnlyList<ushort>? list);
    void Write(string propertyName, IReadOnlyList<int>? list);
    void Write(string propertyName, IReadOnlyList<uint>? list);
    void Write(string propertyName, IReadOnlyList<long>? list);
    void Write(string propertyName, IReadOnlyList<ulong>? list);
    void Write(string propertyName, IReadOnlyList<short?>? list);
    void Write(string propertyName, IReadOnlyList<ushort?>? list);
    void Write(string propertyName, IReadOnlyList<int?>? list);
    void Write(string propertyName, IReadOnlyList<uint?>? list);
    void Write(string propertyName, IReadOnlyList<long?>? list);
    void Write(string propertyName, IReadOnlyList<ulong?>? list);
    void Write(string propertyName, IReadOnlyList<bool>? list);
    void Write(string propertyName, IReadOnlyList<bool?>? list);
    void Write(string propertyName, IReadOnlyList<float>? list);
    void Write(string propertyName, IReadOnlyList<float?>? list);
    void Write(string propertyName, IReadOnlyList<double>? list);
    void Write(string propertyName, IReadOnlyList<double?>? list);
    void Write(string propertyName, IReadOnlyList<DateTime>? list);
    void Write(string propertyName, IReadOnlyList<DateTime?>? list);
    void Write(string propertyName, IReadOnlyList<DateTimeOffset>? list);
    void Write(string propertyName, IReadOnlyList<DateTimeOffset?>? list);
    void Write(string propertyName, IReadOnlyList<TimeSpan>? list);
    void Write(string propertyName, IReadOnlyList<TimeSpan?>? list);
    void Write(string propertyName, IReadOnlyList<Guid>? list);
    void Write(string propertyName, IReadOnlyList<Guid?>? list);

    void Write<T>(string propertyName, IReadOnlyList<T>? list)
        where T : IJsonSerialize?;

    void Write(string propertyName, IReadOnlyDictionary<string, short>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, short?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, int>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, int?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, long>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, long?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, bool>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, bool?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, float>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, float?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, double>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, double?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, DateTime>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, DateTime?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, DateTimeOffset>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, DateTimeOffset?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, TimeSpan>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, TimeSpan?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, Guid>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, Guid?>? dictionary);
    void Write(string propertyName, IReadOnlyDictionary<string, string?>? dictionary);

    void Write<T>(string propertyName, IReadOnlyDictionary<string, T>? dictionary)
        where T : IJsonSerialize?;

    /// <summary>Writes a member of an enumeration over <see cref="int"/> as its number.</summary>
    void WriteEnumInt<T>(string propertyName, T enumValue)
        where T : struct;

    /// <summary>Writes a member of an enumeration as its name, spelled as declared.</summary>
    void WriteEnumString<T>(string propertyName, T enumValue)
        where T : struct, Enum;

    /// <summary>Writes a value of any of the plain kinds, which need not be known beforehand.</summary>
    void WriteUnknown(string propertyName, object? value);

    /// <summary>Writes a whole record, brackets included.</summary>
    void SerializeObject(IJsonSerialize obj);

    /// <summary>Always empty: the text is in the sink that the writer was made over.</summary>
    string GetString();
}
