/*
 * Carries a card's fighting values and state flags between the game and JSON; CardStatus holds two
 * of these, one for the start and one for now. Writing and reading are not mirror images, since
 * reading accepts more fields than writing sends.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>The values of a card. The last four flags come from the server only.</summary>
public sealed class CardStatusData : IJsonSerialize
{
    public int Range;
    public int MaxHp;
    public int Level;
    public int Hp;
    public int Def;
    public int Atk;
    public int Agi;
    public bool IsRankUp;
    public bool IsLock;
    public bool IsActionEnd;

    /// <summary>Whether the card can rank up; absent counts as no.</summary>
    public bool? HasRankUp;

    public bool IsRemoveCandidate;
    public bool IsInvalidSkill;
    public bool IsInvalidAttack;
    public bool IsAwake;

    /// <summary>
    /// Writes eleven of the fifteen fields and leaves out the last four flags, so a card written
    /// here and read back loses them. The order of writing differs from that of reading, because
    /// fields are found by name.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
        writer.Write("rng", Range);
        writer.Write("max_hp", MaxHp);
        writer.Write("level", Level);
        writer.Write("is_rank_up", IsRankUp);
        writer.Write("is_lock", IsLock);
        writer.Write("is_action_end", IsActionEnd);
        writer.Write("hp", Hp);
        writer.Write("has_rank_up", HasRankUp);
        writer.Write("df", Def);
        writer.Write("at", Atk);
        writer.Write("agi", Agi);
    }

    /// <summary>
    /// Some keys are shorter than the fields they fill: rng is Range, df is Def and at is Atk. A
    /// key changed here must change in Serialize too.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.Read("rng", out Range)
        || reader.Read("max_hp", out MaxHp)
        || reader.Read("level", out Level)
        || reader.Read("hp", out Hp)
        || reader.Read("df", out Def)
        || reader.Read("at", out Atk)
        || reader.Read("agi", out Agi)
        || reader.Read("is_rank_up", out IsRankUp)
        || reader.Read("is_lock", out IsLock)
        || reader.Read("is_action_end", out IsActionEnd)
        || reader.Read("has_rank_up", out HasRankUp)
        || reader.Read("is_remove_candidate", out IsRemoveCandidate)
        || reader.Read("is_invalid_skill", out IsInvalidSkill)
        || reader.Read("is_invalid_attack", out IsInvalidAttack)
        || reader.Read("is_awake", out IsAwake);
}
