using Newtonsoft.Json;

namespace Brannock.Serialization;

/// <summary>
/// Writes one record as compact JSON. The exact text is what servers and files rely on. The sink stays the caller's.
/// </summary>
public sealed class JsonWriter(TextWriter sink) : IJsonWriter
{
    private readonly JsonTextWriter tokens = new TokenWriter(sink);

    /// <summary>The text of a record.</summary>
    public static string Serialize(IJsonSerialize obj)
    {
        var sink = new StringWriter();
        new JsonWriter(sink).SerializeObject(obj);
        return sink.ToString();
    }

    /// <summary>Lets free-form values travel as a record; the dictionary is not copied.</summary>
    public static DictionaryWrapper<T> Wrap<T>(Dictionary<string, T>? dict) => new(dict);

    public void SerializeObject(IJsonSerialize obj)
    {
        tokens.WriteStartObject();
        obj.Serialize(this);
        tokens.WriteEndObject();
    }

    public string GetString() => "";

    public void WriteEnumInt<T>(string propertyName, T enumValue)
        where T : struct
        => Write(propertyName, (int)(object)enumValue);

    public void WriteEnumString<T>(string propertyName, T enumValue)
        where T : struct, Enum
        => Write(propertyName, enumValue.ToString());

    public void WriteUnknown(string propertyName, object? value) => Name(propertyName).WriteValue(value);

    public void Write(string propertyName, bool value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, bool? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, DateTime value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, DateTime? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, DateTimeOffset value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, DateTimeOffset? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, double value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, double? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, float value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, float? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, Guid value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, Guid? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, IJsonSerialize? value)
    {
        Name(propertyName);
        WriteRecord(value);
    }

    public void Write(string propertyName, int value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, int? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, long value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, long? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, short value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, short? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, string? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, TimeSpan value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, TimeSpan? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, uint value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, uint? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, ulong value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, ulong? value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, ushort value) => Name(propertyName).WriteValue(value);
    public void Write(string propertyName, ushort? value) => Name(propertyName).WriteValue(value);

    public void Write(string propertyName, IReadOnlyList<string?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<short>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<ushort>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<int>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<uint>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<long>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<ulong>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<short?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<ushort?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<int?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<uint?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<long?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<ulong?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<bool>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<bool?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<float>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<float?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<double>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<double?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<DateTime>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<DateTime?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<DateTimeOffset>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<DateTimeOffset?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<TimeSpan>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<TimeSpan?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<Guid>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyList<Guid?>? list) => WriteArray(propertyName, list, static (to, value) => to.tokens.WriteValue(value));

    public void Write<T>(string propertyName, IReadOnlyList<T>? list)
        where T : IJsonSerialize?
        => WriteArray(propertyName, list, static (to, value) => to.WriteRecord(value));

    public void Write(string propertyName, IReadOnlyDictionary<string, short>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, short?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, int>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, int?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, long>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, long?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, bool>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, bool?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, float>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, float?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, double>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, double?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, DateTime>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, DateTime?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, DateTimeOffset>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, DateTimeOffset?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, TimeSpan>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, TimeSpan?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, Guid>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, Guid?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));
    public void Write(string propertyName, IReadOnlyDictionary<string, string?>? dictionary) => WriteDictionary(propertyName, dictionary, static (to, value) => to.tokens.WriteValue(value));

    public void Write<T>(string propertyName, IReadOnlyDictionary<string, T>? dictionary)
        where T : IJsonSerialize?
        => WriteDictionary(propertyName, dictionary, static (to, value) => to.WriteRecord(value));

    private JsonTextWriter Name(string propertyName)
    {
        tokens.WritePropertyName(propertyName);
        return tokens;
    }

    private void WriteRecord(IJsonSerialize? value)
    {
        if (value is null)
            tokens.WriteNull();
        else
            SerializeObject(value);
    }

    private void WriteArray<T>(string propertyName, IReadOnlyList<T>? list, Action<JsonWriter, T> write)
    {
        Name(propertyName);
        if (list is null)
        {
            tokens.WriteNull();
            return;
        }

        tokens.WriteStartArray();
        for (var i = 0; i < list.Count; i++)
            write(this, list[i]);
        tokens.WriteEndArray();
    }

    private void WriteDictionary<T>(string propertyName, IReadOnlyDictionary<string, T>? dictionary, Action<JsonWriter, T> write)
    {
        Name(propertyName);
        if (dictionary is null)
        {
            tokens.WriteNull();
            return;
        }

        tokens.WriteStartObject();
        foreach (var (key, value) in dictionary)
        {
            Name(key);
            write(this, value);
        }

        tokens.WriteEndObject();
    }

    /// <summary>A free-form object that travels as a record.</summary>
    public sealed class DictionaryWrapper<T>(Dictionary<string, T>? dict) : IJsonSerialize
    {
        private Dictionary<string, T>? dict = dict;

        public DictionaryWrapper()
            : this(null)
        {
        }

        public void Serialize(IJsonWriter writer)
        {
            if (dict is null)
                return;
            foreach (var (key, value) in dict)
                writer.WriteUnknown(key, value);
        }

        public bool Deserialize(IJsonReader reader)
        {
            var name = reader.PropertyName;
            var value = reader.ReadRaw();
            dict ??= [];
            dict.Add(name, Narrow(value));
            return true;
        }

        /// <summary>Numbers arrive with 64 bits; any other kind must be the right one.</summary>
        private static T Narrow(object? value)
        {
            if (typeof(T) == typeof(int))
                value = (int)(long)value!;
            else if (typeof(T) == typeof(short))
                value = (short)(long)value!;
            return (T)value!;
        }
    }
}
