/*
 * Writes the chosen skill's id as "skill_id", its only field.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SelectedActionData(int skillId) : ISentRecord
{
    public void Serialize(IJsonWriter writer) => writer.Write("skill_id", skillId);
}
