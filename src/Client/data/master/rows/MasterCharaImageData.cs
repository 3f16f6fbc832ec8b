using Brannock.Serialization;

namespace Game.Master;

/// <summary>Where the portrait of a card is shown. The table finds it by the card.</summary>
public sealed class MasterCharaImageData : MasterDataEntry
{
    private Data data;

    public override int EntryId => data.CardId;

    /// <summary>The name of the portrait, a number.</summary>
    public string ImageName => data.ImageName ?? "";

    /// <summary>The player's plate that shows this portrait.</summary>
    public int PlateId => data.PlateId;

    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("image_name", out data.ImageName) || reader.Read("plate_id", out data.PlateId) || reader.Read("card_id", out data.CardId);

    public struct Data
    {
        public string? ImageName;
        public int PlateId;
        public int CardId;
    }
}
