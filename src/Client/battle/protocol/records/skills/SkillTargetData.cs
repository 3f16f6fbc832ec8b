/*
 * Pairs a skill's type and owner with the targets that may be chosen for it. The nested
 * TargetSelectData holds one such choice: its index, a limit and the possible cards. Both records
 * can be written and read, and the outer one leaves owner and target to their own methods.
 */
using Brannock.Serialization;
using Game.Skills;

namespace Requests;

/// <summary>A skill that needs targets.</summary>
public sealed class SkillTargetData : IJsonSerialize
{
    public SkillType Type;
    public SkillOwnerData? Owner;
    public TargetSelectData? Target;
    public bool IsFirstEffect;

    public SkillTargetData()
    {
    }

    /// <summary>
    /// Leaves IsFirstEffect false.
    /// </summary>
    public SkillTargetData(SkillType type, SkillOwnerData? owner, TargetSelectData? target)
    {
        Type = type;
        Owner = owner;
        Target = target;
    }

    /// <summary>
    /// IsFirstEffect is read but not written, so a copy made through JSON loses it.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
        writer.WriteEnumString("type", Type);
        writer.Write("owner", Owner);
        writer.Write("target", Target);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("type", out Type, false)
        || reader.ReadObject("owner", ref Owner)
        || reader.ReadObject("target", ref Target)
        || reader.Read("is_first_effect", out IsFirstEffect);

    public sealed class TargetSelectData : IJsonSerialize
    {
        /// <summary>Which of the skill's choices this is.</summary>
        public int TargetIndex;

        public int Limit;
        public CardSelectData[]? PossibleTargets;

        public TargetSelectData()
        {
        }

        /// <summary>
        /// Keeps the caller's array, not a copy, so later changes to its elements show here.
        /// </summary>
        public TargetSelectData(int targetIndex, int limit, CardSelectData[]? possibleTargets)
        {
            TargetIndex = targetIndex;
            Limit = limit;
            PossibleTargets = possibleTargets;
        }

        public void Serialize(IJsonWriter writer)
        {
            // The keys target_no and list differ from the field names; Deserialize matches the
            // same two, so change them together.
            writer.Write("target_no", TargetIndex);
            writer.Write("limit", Limit);
            writer.Write("list", PossibleTargets);
        }

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("target_no", out TargetIndex)
            || reader.Read("limit", out Limit)
            || reader.ReadObjectArray("list", out PossibleTargets);
    }
}
