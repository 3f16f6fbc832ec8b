using Brannock.Serialization;
using Game.Cards;

namespace Requests;

/// <summary>A card of a player's deck in a battle.</summary>
public class CardRequestData : IJsonSerialize
{
    public int UserId;

    /// <summary>The place in the owner's deck, by which all other records name the card.</summary>
    public int Index;

    public int MasterId;

    /// <summary>The same for all finishes of a card.</summary>
    public int BaseId;

    public CardCondition Condition;
    public CardStatus? Status;

    /// <summary>Lives only in memory.</summary>
    public List<EffectData>? SkillEffects;

    public CardRequestData()
    {
    }

    public CardRequestData(int baseId, int masterId)
    {
        BaseId = baseId;
        MasterId = masterId;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("user_id", UserId);
        writer.Write("index", Index);
        writer.Write("master_card_id", MasterId);
        writer.Write("base_id", BaseId);
        writer.WriteEnumInt("condition", Condition);
        writer.Write("status", Status);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("user_id", out UserId)
        || reader.Read("index", out Index)
        || reader.Read("master_card_id", out MasterId)
        || reader.Read("base_id", out BaseId)
        || reader.Read("condition", out Condition, false)
        || reader.ReadObject("status", ref Status);
}
