using Brannock.Serialization;

namespace Requests;

/// <summary>
/// What every battle message to the server carries. It answers the message that was the last when the record was made, however late it is sent.
/// </summary>
public abstract class SendBaseData(ActionCode actionCode, int userId = 0, long roomId = 0) : IJsonSerialize
{
    public ActionCode ActionCode { get; } = actionCode;

    /// <summary>The sender's number in this battle.</summary>
    public int UserId { get; } = userId;

    public long RoomId { get; } = roomId;

    public int TransactionId { get; } = BattleConnectManager.TransactionId;

    public void Serialize(IJsonWriter writer)
    {
        writer.WriteEnumInt("action_code", ActionCode);
        writer.Write("user_id", UserId);
        writer.Write("room_id", RoomId);
        if (TransactionId != BattleConnectManager.NoTransaction)
            writer.Write("transaction_id", TransactionId);
        OnSerialize(writer);
    }

    public bool Deserialize(IJsonReader reader) => throw new NotImplementedException("SendBaseData:Deserialize");

    protected virtual void OnSerialize(IJsonWriter writer)
    {
    }
}
