/*
 * Holds one row of a table of names by id, filled by the constructor or by Deserialize.
 */
using Brannock.Serialization;

namespace Game.Master;

/// <summary>The kind of being that a card shows.</summary>
public sealed class MasterCardTribe1Data : MasterDataEntry
{
    private Data data;

    public MasterCardTribe1Data()
    {
    }

    public MasterCardTribe1Data(Data data)
    {
        this.data = data;
    }

    public override int EntryId => data.id;

    /// <summary>
    /// Both texts go to InLanguage, so the result need not be name_jp, which the JSON name "name"
    /// fills.
    /// </summary>
    public string Name_JP => InLanguage(data.name_jp, data.name_en);

    public override bool Deserialize(IJsonReader reader) => reader.Read("id", out data.id) || reader.Read("name", out data.name_jp) || reader.Read("name_en", out data.name_en);

    public struct Data
    {
        public int id;
        public string? name_jp;
        public string? name_en;
    }
}
