namespace Brannock.Serialization;

/// <summary>What a record reads itself from: plain values, and records inside it.</summary>
public interface IJsonReader : IJsonValueReader
{
    /// <summary>Reads the next value into a record. One that exists is filled in place, so what the text does not name stays.</summary>
    bool Deserialize<T>(ref T? obj)
        where T : IJsonSerialize, new();

    bool DeserializeArray<T>(out T[]? array)
        where T : IJsonSerialize, new();

    bool DeserializeDictionary<T>(out Dictionary<string, T?>? dictionary)
        where T : IJsonSerialize, new();

    bool DeserializeDictionaryArray<T>(out Dictionary<string, T[]?>? dictionary)
        where T : IJsonSerialize, new();

    /// <summary>Like <see cref="Deserialize{T}"/>, if the offered property has this name.</summary>
    bool ReadObject<T>(string name, ref T? obj)
        where T : IJsonSerialize, new();

    bool ReadObjectArray<T>(string name, out T[]? obj)
        where T : IJsonSerialize, new();

    bool ReadDictionary<T>(string name, out Dictionary<string, T?>? dictionary)
        where T : IJsonSerialize, new();

    bool ReadDictionaryArray<T>(string name, out Dictionary<string, T[]?>? dictionary)
        where T : IJsonSerialize, new();
}
