/*
 * Carries six changes to a card's values to and from JSON. The keys are abbreviated, such as "rng"
 * for Range and "df" for Def.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>By how much the values of a card change.</summary>
public sealed class CardStatusDiffData : IJsonSerialize
{
    public int Range;
    public int MaxHp;
    public int Level;
    public int Def;
    public int Atk;
    public int Agi;

    /// <summary>
    /// Each key must stay the same in Deserialize, or a value written here would not be read back.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
        writer.Write("rng", Range);
        writer.Write("max_hp", MaxHp);
        writer.Write("level", Level);
        writer.Write("df", Def);
        writer.Write("at", Atk);
        writer.Write("agi", Agi);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("rng", out Range)
        || reader.Read("max_hp", out MaxHp)
        || reader.Read("level", out Level)
        || reader.Read("df", out Def)
        || reader.Read("at", out Atk)
        || reader.Read("agi", out Agi);
}
