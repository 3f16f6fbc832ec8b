using Engine;
using Newtonsoft.Json;
using static Brannock.Serialization.TokenValues;

namespace Brannock.Serialization;

/// <summary>
/// Reads records from JSON in one pass. Properties that a record does not know are skipped; a value that does not fit its field is
/// logged and reading goes on; text that is no JSON, or a value that cannot be converted at all, raises an error.
/// </summary>
public sealed class JsonDataReader : JsonReaderBase, IJsonReader
{
    public JsonDataReader(TextReader text)
        : this(JsonTokens.Read(text))
    {
    }

    public JsonDataReader(JsonReader reader)
        : base(reader)
    {
    }

    private delegate bool Reading<T>(JsonDataReader from, out T value);

    /// <summary>Reads a text into a new record; answers nothing when the text holds no object.</summary>
    public static T? Deserialize<T>(string jsonData)
        where T : IJsonSerialize, new()
    {
        T? obj = default;
        return Deserialize(jsonData, ref obj);
    }

    public static T? Deserialize<T>(string jsonData, ref T? obj)
        where T : IJsonSerialize, new()
        => Deserialize(JsonTokens.Read(jsonData), ref obj);

    /// <summary>Reads the next object of a token stream into a new record.</summary>
    public static T? Deserialize<T>(JsonReader reader)
        where T : IJsonSerialize, new()
    {
        T? obj = new();
        return Deserialize(reader, ref obj);
    }

    public static T? Deserialize<T>(JsonReader reader, ref T? obj)
        where T : IJsonSerialize, new()
        => new JsonDataReader(reader).Deserialize(ref obj) ? obj : default;

    /// <summary>Reads into an object that may or may not be a record; answers whether it is one and the text held an object.</summary>
    public static bool DeserializeObject<T>(JsonReader reader, ref T obj)
    {
        if (Wrapper<T>.Create(obj) is not { } record)
            return false;
        var tokens = new JsonDataReader(reader);
        tokens.Read();
        if (reader.TokenType != JsonToken.StartObject)
            return false;
        tokens.ReadProperties(ref record);
        obj = record.Result;
        return true;
    }

    /// <summary>Reads a record on another thread, and calls back there.</summary>
    /// <param name="reader">Belongs to that thread from now on.</param>
    /// <param name="onCompleteCallback">Gets the record; nothing when the text is null or could not be read.</param>
    public static void BeginDeserialize<T>(JsonReader reader, Action<T?>? onCompleteCallback)
        where T : IJsonSerialize, new()
    {
        var context = new DeserializeContext<T>(reader, onCompleteCallback);
        Background.Run(() => derializeThread(context));
    }

    public bool Deserialize<T>(ref T? obj)
        where T : IJsonSerialize, new()
    {
        Read();
        return ReadRecord(ref obj);
    }

    public bool DeserializeArray<T>(out T[]? array)
        where T : IJsonSerialize, new()
    {
        Read();
        if (Reader.TokenType != JsonToken.StartArray)
            return Reader.TakeNothing(out array);
        var records = new List<T>();
        while (Read() && Reader.TokenType != JsonToken.EndArray)
        {
            T? record = default;
            if (Reader.TokenType != JsonToken.StartObject || !ReadRecord(ref record))
                return Leave(out array);
            records.Add(record!);
        }

        array = [.. records];
        return true;
    }

    public bool DeserializeDictionary<T>(out Dictionary<string, T?>? dictionary)
        where T : IJsonSerialize, new()
        => ReadEntries(out dictionary, static (JsonDataReader from, out T? value) =>
        {
            value = default;
            return from.Deserialize(ref value);
        });

    public bool DeserializeDictionaryArray<T>(out Dictionary<string, T[]?>? dictionary)
        where T : IJsonSerialize, new()
        => ReadEntries(out dictionary, static (JsonDataReader from, out T[]? value) => from.DeserializeArray(out value));

    public bool ReadObject<T>(string name, ref T? obj)
        where T : IJsonSerialize, new()
        => IsAt(name) && Deserialize(ref obj);

    public bool ReadObjectArray<T>(string name, out T[]? obj)
        where T : IJsonSerialize, new()
        => IsAt(name) ? DeserializeArray(out obj) : Leave(out obj);

    public bool ReadDictionary<T>(string name, out Dictionary<string, T?>? dictionary)
        where T : IJsonSerialize, new()
        => IsAt(name) ? DeserializeDictionary(out dictionary) : Leave(out dictionary);

    public bool ReadDictionaryArray<T>(string name, out Dictionary<string, T[]?>? dictionary)
        where T : IJsonSerialize, new()
        => IsAt(name) ? DeserializeDictionaryArray(out dictionary) : Leave(out dictionary);

    private static void derializeThread<T>(DeserializeContext<T> context)
        where T : IJsonSerialize, new()
    {
        T? record = new();
        try
        {
            Deserialize(context.Reader, ref record);
        }
        catch (Exception error)
        {
            Log.Error($"[JsonDataReader]: {typeof(T).Name}", error);
            record = default;
        }

        context.OnCompleteCallback?.Invoke(record);
    }

    private bool IsAt(string name) => Reader.Value is string text && text == name;

    /// <summary>Reads the value whose first token is the present one.</summary>
    private bool ReadRecord<T>(ref T? obj)
        where T : IJsonSerialize, new()
    {
        if (Reader.TokenType == JsonToken.Null)
        {
            obj = default;
            return true;
        }

        if (Reader.TokenType != JsonToken.StartObject)
            return false;
        obj ??= new T();
        ReadProperties(ref obj);
        return true;
    }

    /// <summary>Offers the record each property of the object that has begun. A text that is cut off ends it too.</summary>
    private void ReadProperties<T>(ref T obj)
        where T : IJsonSerialize
    {
        var depth = Reader.Depth;
        while (Read())
        {
            if (Reader.TokenType == JsonToken.PropertyName)
            {
                if (!obj.Deserialize(this))
                    SkipValue(depth + 1);
            }
            else if (Reader.TokenType == JsonToken.EndObject && Reader.Depth == depth)
            {
                return;
            }
        }
    }

    /// <summary>Passes over what is left of a value that the record has not taken.</summary>
    /// <param name="depth">That of the property; a list may have been left in its middle.</param>
    private void SkipValue(int depth)
    {
        if (Reader.TokenType != JsonToken.PropertyName)
            Log.Error($"Json読み込みエラー property name = {PropertyName}, type = {Reader.TokenType}");
        Skip();
        while (Reader.Depth > depth && Reader.Read())
        {
        }
    }

    private bool ReadEntries<T>(out Dictionary<string, T>? dictionary, Reading<T> read)
    {
        Read();
        if (Reader.TokenType != JsonToken.StartObject)
            return Reader.TakeNothing(out dictionary);
        dictionary = [];
        while (Read() && Reader.TokenType == JsonToken.PropertyName)
        {
            var key = PropertyName;
            if (!read(this, out var value))
                return false;
            dictionary.Add(key, value);
        }

        return true;
    }

    private sealed record DeserializeContext<T>(JsonReader Reader, Action<T?>? OnCompleteCallback);

    /// <summary>Lets a value be read as a record where its type does not say that it is one.</summary>
    public sealed class Wrapper<T> : IJsonSerialize
    {
        private readonly IJsonSerialize serialize;

        private Wrapper(IJsonSerialize serialize) => this.serialize = serialize;

        public T Result => (T)serialize;

        public static Wrapper<T>? Create(T obj) => obj is IJsonSerialize record ? new Wrapper<T>(record) : null;

        public void Serialize(IJsonWriter writer) => serialize.Serialize(writer);

        public bool Deserialize(IJsonReader reader) => serialize.Deserialize(reader);
    }
}
