/*
 * Receives the removal of a unit for ActionCode.InvokeSendCemetery, together with its effect on
 * the owner's Sp, life and shield. SendCemeteryResultData holds the outcome, and ShieldLifeHash
 * within it identifies the shield.
 */
using Brannock.Serialization;
using Game.Cards;

namespace Requests;

public sealed class SendCemeteryReceiveData() : ReceiveBaseData(ActionCode.InvokeSendCemetery)
{
    public SendCemeteryResultData? SendCemeteryResult;

    /// <summary>
    /// Copies the shield's MasterShieldId and Index but not its life, so ShieldHash.Life stays 0.
    /// The shield must not be null, since its properties are read at once.
    /// </summary>
    public SendCemeteryReceiveData(int userId, int cardIndex, int sp, int life, IShield shield)
        : this() => SendCemeteryResult = new SendCemeteryResultData
        {
            UserId = userId,
            CardIndex = cardIndex,
            Sp = sp,
            Life = life,
            ShieldHash = new ShieldLifeHash { Id = shield.MasterShieldId, Index = shield.Index },
        };

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("send_cemetery_result", ref SendCemeteryResult);

    /// <summary>A unit that goes, and what that does to its owner.</summary>
    public sealed class SendCemeteryResultData : IReceivedRecord
    {
        public int UserId;
        public int CardIndex;
        public int Sp;

        /// <summary>The leader breaks below 1.</summary>
        public int Life;

        public ShieldLifeHash? ShieldHash;

        /// <summary>
        /// The card index comes under "user_card_index" and the shield under "target_shield", so
        /// neither key can be guessed from its field's name.
        /// </summary>
        public bool Deserialize(IJsonReader reader) =>
            reader.Read("user_id", out UserId)
            || reader.Read("user_card_index", out CardIndex)
            || reader.Read("sp", out Sp)
            || reader.Read("life", out Life)
            || reader.ReadObject("target_shield", ref ShieldHash);
    }

    public sealed class ShieldLifeHash : IReceivedRecord
    {
        public int Id;
        public int Index;
        public int Life;

        public bool Deserialize(IJsonReader reader) => reader.Read("id", out Id) || reader.Read("index", out Index) || reader.Read("life", out Life);
    }
}
