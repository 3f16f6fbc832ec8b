/*
 * Holds one id with its name in two languages, filled by the constructor or by Deserialize.
 */
using Brannock.Serialization;

namespace Game.Master;

/// <summary>The place that a card comes from.</summary>
public sealed class MasterCardTribe2Data : MasterDataEntry
{
    private Data data;

    public MasterCardTribe2Data()
    {
    }

    public MasterCardTribe2Data(Data data)
    {
        this.data = data;
    }

    public override int EntryId => data.id;

    public string Name_JP => InLanguage(data.name, data.nameEn);

    /// <summary>
    /// Stops at the first read that returns true, so one call accepts one name at most.
    /// </summary>
    public override bool Deserialize(IJsonReader reader) => reader.Read("id", out data.id) || reader.Read("name", out data.name) || reader.Read("name_en", out data.nameEn);

    public struct Data
    {
        public int id;
        public string? name;
        public string? nameEn;
    }
}
