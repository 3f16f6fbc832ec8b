/*
 * Describes what one effect did: its type, id and reach, with a SkillResult for each target.
 * EffectType tells a reader which values to ask those results for.
 */
using Brannock.Serialization;
using Game.Skills;

namespace Requests;

public sealed class SkillInvokeResultData : IReceivedRecord
{
    public SkillEffectType EffectType;

    /// <summary>One for each target, in the order in which they happen.</summary>
    public SkillResult[]? Results;

    public int EffectId;
    public SkillEffectGenre EffectGenre;

    public SkillInvokeResultData()
    {
    }

    /// <summary>
    /// Leaves Results null and EffectGenre at 0, which is Unit.
    /// </summary>
    public SkillInvokeResultData(SkillEffectType effectType) => EffectType = effectType;

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("effect_type", out EffectType, true)
        || reader.ReadObjectArray("results", out Results)
        || reader.Read("effect_id", out EffectId)
        || reader.Read("effect_genre", out EffectGenre, false);
}
