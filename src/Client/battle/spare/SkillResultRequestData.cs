/*
 * Wraps a SkillResultEntry with the id of a user. The entry is written and read as a nested
 * object.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillResultRequestData : IJsonSerialize
{
    public long UserId;
    public SkillResultEntry? SkillResult;

    public SkillResultRequestData()
    {
    }

    public SkillResultRequestData(long userId, SkillResultEntry? skillResult)
    {
        UserId = userId;
        SkillResult = skillResult;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("user_id", UserId);
        // The key is "result" rather than the field's name, and Deserialize relies on the same
        // one.
        writer.Write("result", SkillResult);
    }

    public bool Deserialize(IJsonReader reader) => reader.Read("user_id", out UserId) || reader.ReadObject("result", ref SkillResult);
}
