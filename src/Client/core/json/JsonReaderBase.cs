using System.Globalization;
using Newtonsoft.Json;
using static Brannock.Serialization.TokenValues;

namespace Brannock.Serialization;

/// <summary>Reads the plain values of records from a stream of JSON tokens, which stays the caller's.</summary>
public abstract class JsonReaderBase(JsonReader reader) : IJsonValueReader
{
    public string PropertyName { get; private set; } = "";

    protected JsonReader Reader => reader;

    /// <summary>Goes on by one token.</summary>
    public bool Read()
    {
        if (!reader.Read())
            return false;
        if (reader.TokenType == JsonToken.PropertyName)
            PropertyName = (string)reader.Value!;
        return true;
    }

    /// <summary>Passes over what is left of the present value, or over the whole value of a property name.</summary>
    public void Skip() => reader.Skip();

    public void SetName(string name) => PropertyName = name;

    public bool Is(string name) => PropertyName == name;

    public object? ReadRaw()
    {
        reader.Read();
        return reader.Value;
    }

    public bool Read(string name, out bool value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out bool? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out bool?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out bool[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out DateTime value) => Is(name) ? Accept(reader.Take(out value)) : Leave(out value);
    public bool Read(string name, out DateTime? value) => Is(name) ? Accept(reader.Take(out value)) : Leave(out value);
    public bool Read(string name, out DateTime?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out DateTime[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out double value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out double? value) => Is(name) ? Accept(reader.Take(out value)) : Leave(out value);
    public bool Read(string name, out double?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out double[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out float value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out float? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out float?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out float[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out int value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out int? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out int?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out int[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out uint value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out uint? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out uint?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out uint[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out long value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out long? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out long?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out long[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out short value) => Is(name) ? Accept(reader.Take(out value)) : Leave(out value);
    public bool Read(string name, out short? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out short?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);
    public bool Read(string name, out short[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    public bool Read(string name, out string? value) => Is(name) ? reader.Take(out value) : Leave(out value);
    public bool Read(string name, out string?[]? array) => Is(name) ? reader.TakeArray(out array, TokenValues.Take) : Leave(out array);

    // Only one of several names can be that of the property.
    public bool Read(string name1, out int value1, string name2, out int value2)
        => Read(name1, out value1) | Read(name2, out value2);

    public bool Read(string name1, out int value1, string name2, out int value2, string name3, out int value3)
        => Read(name1, out value1) | Read(name2, out value2) | Read(name3, out value3);

    public bool Read(string name1, out int value1, string name2, out int value2, string name3, out int value3, string name4, out int value4)
        => Read(name1, out value1) | Read(name2, out value2) | Read(name3, out value3) | Read(name4, out value4);

    public bool Read(string name1, out string? value1, string name2, out string? value2)
        => Read(name1, out value1) | Read(name2, out value2);

    public bool Read(string name1, out string? value1, string name2, out string? value2, string name3, out string? value3)
        => Read(name1, out value1) | Read(name2, out value2) | Read(name3, out value3);

    public bool Read(string name1, out string? value1, string name2, out string? value2, string name3, out string? value3, string name4, out string? value4)
        => Read(name1, out value1) | Read(name2, out value2) | Read(name3, out value3) | Read(name4, out value4);

    public bool Read<T>(string name, out T value, bool underScore)
        where T : struct, Enum
    {
        if (!Is(name) || !reader.Read())
            return Leave(out value);
        value = default;
        if (reader.TokenType == JsonToken.Null)
            return true;
        var text = Convert.ToString(reader.Value, CultureInfo.InvariantCulture) ?? "";
        value = Enum.Parse<T>(underScore ? text.Replace("_", "") : text, true);
        return true;
    }

    public bool Read(string name, out Dictionary<string, bool?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, bool>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, DateTime?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, DateTime>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, double?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, double>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, float?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, float>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, int?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, int>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, long?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, long>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, short?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, short>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, string?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);
    public bool Read(string name, out Dictionary<string, Dictionary<string, int>?>? dictionary) => Is(name) ? reader.TakeDictionary(out dictionary, TokenValues.Take) : Leave(out dictionary);

    /// <summary>Some kinds take null, or no value at all, without complaint.</summary>
    private static bool Accept(bool _) => true;
}
