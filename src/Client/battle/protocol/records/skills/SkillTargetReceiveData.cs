/*
 * Receives the target of a skill for ActionCode.TargetSkill. OnDeserialize reads the "skill"
 * object into SkillTargetInfo, which may be null.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillTargetReceiveData() : ReceiveBaseData(ActionCode.TargetSkill)
{
    public SkillTargetData? SkillTargetInfo;

    public SkillTargetReceiveData(SkillTargetData? skill)
        : this() => SkillTargetInfo = skill;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("skill", ref SkillTargetInfo);
}
