/*
 * Reads one target of a skill as a player and a square, with a card index that may be null.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class ActionSkillTargetData : IReceivedRecord
{
    public int UserId;
    public int? CardIndex;
    public int FieldPosition;

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("user_id", out UserId)
        || reader.Read("card_index", out CardIndex)
        || reader.Read("field_position", out FieldPosition);
}
