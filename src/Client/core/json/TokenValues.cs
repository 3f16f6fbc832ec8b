using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Brannock.Serialization;

/// <summary>
/// Takes the next value from a stream of tokens. The answer is whether it was of the wanted kind; null is, for kinds that can be absent.
/// </summary>
internal static class TokenValues
{
    public delegate bool Reading<T>(JsonReader reader, out T value);

    public static bool Take(this JsonReader reader, out bool value)
    {
        var read = reader.ReadAsBoolean();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out bool? value)
    {
        value = reader.ReadAsBoolean();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out DateTime value)
    {
        var read = reader.ReadAsDateTime();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out DateTime? value)
    {
        value = reader.ReadAsDateTime();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out double value)
    {
        var read = reader.ReadAsDouble();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out double? value)
    {
        value = reader.ReadAsDouble();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out float value)
    {
        var read = (float?)reader.ReadAsDouble();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out float? value)
    {
        value = (float?)reader.ReadAsDouble();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out int value)
    {
        var read = reader.ReadAsInt32();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out int? value)
    {
        value = reader.ReadAsInt32();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out short value)
    {
        var read = (short?)reader.ReadAsInt32();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out short? value)
    {
        value = (short?)reader.ReadAsInt32();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out uint value)
    {
        var read = (uint?)reader.ReadAsInt64();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out uint? value)
    {
        value = (uint?)reader.ReadAsInt64();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out long value)
    {
        var read = reader.ReadAsInt64();
        value = read.GetValueOrDefault();
        return read.HasValue;
    }

    public static bool Take(this JsonReader reader, out long? value)
    {
        value = reader.ReadAsInt64();
        return value.HasValue || reader.TokenType == JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out string? value)
    {
        value = reader.ReadAsString();
        return reader.TokenType is JsonToken.String or JsonToken.Null;
    }

    public static bool Take(this JsonReader reader, out Dictionary<string, int>? value) => reader.TakeDictionary(out value, Take);

    /// <summary>Takes a list, without the elements that do not fit.</summary>
    public static bool TakeArray<T>(this JsonReader reader, out T[]? array, Reading<T> take)
    {
        reader.Read();
        if (reader.TokenType != JsonToken.StartArray)
            return reader.TakeNothing(out array);
        var kept = new List<T>();
        do
        {
            if (take(reader, out var value))
                kept.Add(value);
        }
        while (reader.TokenType is not (JsonToken.EndArray or JsonToken.None));
        array = [.. kept];
        return true;
    }

    /// <summary>Takes an object whose property names are keys, without the values that do not fit.</summary>
    public static bool TakeDictionary<T>(this JsonReader reader, out Dictionary<string, T>? dictionary, Reading<T> take)
    {
        reader.Read();
        if (reader.TokenType != JsonToken.StartObject)
            return reader.TakeNothing(out dictionary);
        dictionary = [];
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var name = (string)reader.Value!;
            if (take(reader, out var value))
                dictionary.Add(name, value);
            else
                reader.Skip();
        }

        return true;
    }

    /// <summary>Answers for a value that is no container: only null fits, and anything else leaves the field as it is.</summary>
    public static bool TakeNothing<T>(this JsonReader reader, out T? container)
        where T : class
    {
        if (reader.TokenType != JsonToken.Null)
            return Leave(out container);
        container = null;
        return true;
    }

    /// <summary>The answer of a read that was not meant or did not fit: the field keeps its value, although an out parameter would have to be set.</summary>
    public static bool Leave<T>(out T value)
    {
        Unsafe.SkipInit(out value);
        return false;
    }

    /// <summary>Numbers of 64 bits are taken strictly: a text with digits is not one.</summary>
    private static long? ReadAsInt64(this JsonReader reader)
    {
        if (reader.Read())
            return (long?)reader.Value;

        // Where the text ends, only typed reads forget the last token, by which a list knows that nothing follows.
        reader.ReadAsString();
        return null;
    }
}
