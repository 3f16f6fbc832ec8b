/*
 * Brings one SkillInvokeData under the InvokeSkill action, read from skill_invoke or handed to the
 * constructor, which accepts null.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillInvokeReceiveData() : ReceiveBaseData(ActionCode.InvokeSkill)
{
    public SkillInvokeData? SkillResults;

    public SkillInvokeReceiveData(SkillInvokeData? skill)
        : this() => SkillResults = skill;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("skill_invoke", ref SkillResults);
}
