/*
 * Pairs a target user's id with an Sp value and converts both to and from JSON. The id is a long,
 * unlike the int user ids in the step records.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillResultEntry : IJsonSerialize
{
    public long TargetUserId;
    public int Sp;

    public SkillResultEntry()
    {
    }

    public SkillResultEntry(long targetUserId, int sp)
    {
        TargetUserId = targetUserId;
        Sp = sp;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("target_user_id", TargetUserId);
        writer.Write("sp", Sp);
    }

    public bool Deserialize(IJsonReader reader) => reader.Read("target_user_id", out TargetUserId) || reader.Read("sp", out Sp);
}
