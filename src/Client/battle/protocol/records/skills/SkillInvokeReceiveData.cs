using Brannock.Serialization;

namespace Requests;

public sealed class SkillInvokeReceiveData() : ReceiveBaseData(ActionCode.InvokeSkill)
{
    public SkillInvokeData? SkillResults;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("skill_invoke", ref SkillResults);
}
