/*
 * Receives the magic cards that vanish for ActionCode.InvokeMagicCardVanish, as an array in which
 * each VanishCard names a user and a card index.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class VanishMagicCardReceiveData() : ReceiveBaseData(ActionCode.InvokeMagicCardVanish)
{
    public VanishCard[]? VanishCards;

    /// <summary>
    /// Builds an array of exactly one card, so code that loops over VanishCards works unchanged.
    /// </summary>
    public VanishMagicCardReceiveData(int playerId, int cardIndex)
        : this() => VanishCards = [new VanishCard { UserId = playerId, CardIndex = cardIndex }];

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadObjectArray("vanish_cards", out VanishCards);

    public sealed class VanishCard : IReceivedRecord
    {
        public int UserId;
        public int CardIndex;

        public bool Deserialize(IJsonReader reader) => reader.Read("user_id", out UserId) || reader.Read("user_card_index", out CardIndex);
    }
}
