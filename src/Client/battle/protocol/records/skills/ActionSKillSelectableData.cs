using Brannock.Serialization;

namespace Requests;

/// <summary>A skill that the unit may use now.</summary>
public sealed class ActionSKillSelectableData : IReceivedRecord
{
    public int SkillId;

    /// <summary>The squares that the skill would reach.</summary>
    public ActionSkillTargetData[]? Target;

    public bool ShowRange;

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("skill_id", out SkillId)
        || reader.ReadObjectArray("target", out Target)
        || reader.Read("show_range", out ShowRange);
}
