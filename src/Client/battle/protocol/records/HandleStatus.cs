using Brannock.Serialization;

namespace Requests;

/// <summary>Says what a battle message is, and its place in the chain of messages.</summary>
public sealed class HandleStatus : IJsonSerialize
{
    public ActionCode ActionCode;
    public ServerResult Result;
    public int? TransactionId;

    /// <summary>The message that must have come before this one.</summary>
    public int? PreviousTransactionId;

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("action_code", out ActionCode, false)
        || reader.Read("result", out Result, false)
        || reader.Read("transaction_id", out TransactionId)
        || reader.Read("previous_transaction_id", out PreviousTransactionId);
}
