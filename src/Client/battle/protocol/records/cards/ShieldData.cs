/*
 * Moves a shield's master id, life and index to and from JSON. Both directions use the same three
 * keys, so a renamed key has to change in both methods.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class ShieldData : IJsonSerialize
{
    public int MasterShieldId;
    public int Life;
    public int Index;

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("master_shield_id", MasterShieldId);
        writer.Write("life", Life);
        writer.Write("index", Index);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("master_shield_id", out MasterShieldId)
        || reader.Read("life", out Life)
        || reader.Read("index", out Index);
}
