using Brannock.Serialization;

namespace Requests;

/// <summary>A square of a player's field, or a card.</summary>
public sealed class CardSelectData : IJsonSerialize
{
    public int UserId;

    /// <summary>A square from 1 to 9.</summary>
    public int? FieldPosition;

    /// <summary>Absent for an empty square.</summary>
    public int? CardIndex;

    public CardSelectData()
    {
    }

    public CardSelectData(int userId, int? fieldPosition, int? cardIndex)
    {
        UserId = userId;
        FieldPosition = fieldPosition;
        CardIndex = cardIndex;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("user_id", UserId);
        writer.Write("field_position", FieldPosition);
        writer.Write("card_index", CardIndex);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("user_id", out UserId)
        || reader.Read("field_position", out FieldPosition)
        || reader.Read("card_index", out CardIndex);
}
