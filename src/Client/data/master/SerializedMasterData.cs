/*
 * Reads and writes a table's rows as an array of JSON objects under the one name "data".
 */
using Brannock.Serialization;

namespace Game.Master;

/// <summary>The whole text of a master table.</summary>
public sealed class SerializedMasterData<T> : IJsonSerialize
    where T : MasterDataEntry, new()
{
    public T[]? Data;

    public bool Deserialize(IJsonReader reader) => reader.ReadObjectArray("data", out Data);

    public void Serialize(IJsonWriter writer) => writer.Write("data", Data);
}
