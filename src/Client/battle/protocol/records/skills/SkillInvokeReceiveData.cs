using Brannock.Serialization;

namespace Requests;

public sealed class SkillInvokeReceiveData() : ReceiveBaseData(ActionCode.InvokeSkill)
{
    public SkillInvokeData? SkillInvoke;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("skill_invoke", ref SkillInvoke);
}
