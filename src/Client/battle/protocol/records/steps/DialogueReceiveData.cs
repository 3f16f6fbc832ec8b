/*
 * Receives a dialogue between two cards for ActionCode.InvokeDialogue. OnDeserialize hands the
 * "dialogue" object to DialogueData, which in turn has a CardData read each of its two cards.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class DialogueReceiveData() : ReceiveBaseData(ActionCode.InvokeDialogue)
{
    public DialogueData? Dialogue;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObject("dialogue", ref Dialogue);

    /// <summary>Two cards that speak to each other.</summary>
    public sealed class DialogueData : IReceivedRecord
    {
        public int DialogueId;
        public CardData? FirstCard;
        public CardData? SecondCard;

        /// <summary>
        /// The chain stops at the first read that returns true, so the keys after it are not tried
        /// in that call.
        /// </summary>
        public bool Deserialize(IJsonReader reader) =>
            reader.Read("dialogue_id", out DialogueId)
            || reader.ReadObject("first_card", ref FirstCard)
            || reader.ReadObject("second_card", ref SecondCard);
    }

    public sealed class CardData : IReceivedRecord
    {
        public int CardIndex;
        public int UserId;

        public bool Deserialize(IJsonReader reader) => reader.Read("card_index", out CardIndex) || reader.Read("user_id", out UserId);
    }
}
