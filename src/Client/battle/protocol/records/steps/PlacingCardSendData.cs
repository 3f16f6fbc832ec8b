/*
 * Sends the choices of the placing step: element levels, a placed card, a field position for a
 * summon and a list of revivals. The constructor only stores them, and OnSerialize writes them
 * when the message is turned into JSON.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>What the player has placed, summoned and revived in their turn.</summary>
public sealed class PlacingCardSendData : SendBaseData
{
    /// <summary>
    /// These references are kept without copying, so a change to the dictionary or the list before
    /// serialization shows up in the message.
    /// </summary>
    private readonly Dictionary<string, int>? elementLevels;
    /// <summary>
    /// Null stays distinct from 0 here and in summonFieldIndex, so index 0 remains a real choice.
    /// </summary>
    private readonly int? placedCardIndex;
    private readonly int? summonFieldIndex;
    private readonly IReadOnlyList<RevivalCardData>? revivalCards;

    public PlacingCardSendData(
        ActionCode actionCode,
        int userId,
        long roomId,
        Dictionary<string, int>? elementLevels,
        int? placedCardIndex,
        int? summonFieldIndex,
        IReadOnlyList<RevivalCardData>? revivalCards)
        : base(actionCode, userId, roomId)
    {
        this.elementLevels = elementLevels;
        this.placedCardIndex = placedCardIndex;
        this.summonFieldIndex = summonFieldIndex;
        this.revivalCards = revivalCards;
    }

    protected override void OnSerialize(IJsonWriter writer)
    {
        writer.Write("element_levels", elementLevels);
        // The key differs from the field name, as does "summon_field_position" below. Renaming the
        // fields is harmless, but the keys are part of the message format.
        writer.Write("set_card_index", placedCardIndex);
        writer.Write("summon_field_position", summonFieldIndex);
        writer.Write("revival_cards", revivalCards);
    }

    /// <summary>A unit on the field that is revived, and the card in the hand that is given up for it.</summary>
    public sealed class RevivalCardData : IJsonSerialize
    {
        public int CardIndex;
        public int SendCemeteryIndex;

        public RevivalCardData()
        {
        }

        public RevivalCardData(int cardIndex, int sendCemeteryIndex)
        {
            CardIndex = cardIndex;
            SendCemeteryIndex = sendCemeteryIndex;
        }

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("card_index", CardIndex);
            writer.Write("send_cemetery_index", SendCemeteryIndex);
        }

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("card_index", out CardIndex) || reader.Read("send_cemetery_index", out SendCemeteryIndex);
    }
}
