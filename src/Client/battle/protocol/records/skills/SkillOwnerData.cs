/*
 * Names the source of a skill: the player, the type of unit, its index and the skill. It writes
 * all its fields and reads them back under the same keys, so SkillTargetData can send it on as its
 * owner.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SkillOwnerData : IJsonSerialize
{
    public int UserId;
    public UnitType Type;

    /// <summary>The place of the unit in the deck, or of the shield in its row.</summary>
    public int CardIndex;

    /// <summary>
    /// Nullable, so that no skill stays distinct from skill 0.
    /// </summary>
    public int? SkillId;
    public int Sp;

    public SkillOwnerData()
    {
    }

    /// <summary>
    /// Type stays at its default and Sp at 0; set them afterwards if they matter, since Serialize
    /// writes both.
    /// </summary>
    public SkillOwnerData(int userId, int cardIndex, int? skillId)
    {
        UserId = userId;
        CardIndex = cardIndex;
        SkillId = skillId;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("user_id", UserId);
        writer.WriteEnumString("type", Type);
        writer.Write("card_index", CardIndex);
        writer.Write("skill_id", SkillId);
        writer.Write("sp", Sp);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("user_id", out UserId)
        || reader.Read("type", out Type, false)
        || reader.Read("card_index", out CardIndex)
        || reader.Read("skill_id", out SkillId)
        || reader.Read("sp", out Sp);
}
