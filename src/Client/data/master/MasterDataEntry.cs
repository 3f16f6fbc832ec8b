using Brannock.Serialization;

namespace Game.Master;

/// <summary>A row of a master table. Rows are only read; writing one fails.</summary>
public abstract class MasterDataEntry : IJsonSerialize
{
    /// <summary>The key by which the table finds the row.</summary>
    public abstract int EntryId { get; }

    public abstract bool Deserialize(IJsonReader reader);

    public virtual void Serialize(IJsonWriter writer) => throw new NotImplementedException();
}
