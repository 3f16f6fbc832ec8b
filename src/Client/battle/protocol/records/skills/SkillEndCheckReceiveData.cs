/*
 * Reads the check at the end of a skill: whether more follows, whose skill it is and which units
 * are concerned. A unit is found by user id and field position together.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillEndCheckReceiveData() : ReceiveBaseData(ActionCode.SkillEndCheck)
{
    /// <summary>
    /// Speaks for the whole message, whereas IsClose in Units speaks for one unit.
    /// </summary>
    public bool IsCloseTiming;

    /// <summary>Whether the skill goes on.</summary>
    public bool HasNext;

    public SkillOwnerData? Owner;
    public SkillEndCheckUnitData[]? Units;

    protected override bool OnDeserialize(IJsonReader reader) =>
        reader.Read("is_close_timing", out IsCloseTiming)
        || reader.Read("has_next", out HasNext)
        || reader.ReadObject("owner", ref Owner)
        || reader.ReadObjectArray("units", out Units);

    public sealed class SkillEndCheckUnitData : IReceivedRecord
    {
        public int UserId;
        public int FieldPosition;

        /// <summary>Whether the unit may have died.</summary>
        public bool IsClose;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("user_id", out UserId)
            || reader.Read("field_position", out FieldPosition)
            || reader.Read("is_close", out IsClose);
    }
}
