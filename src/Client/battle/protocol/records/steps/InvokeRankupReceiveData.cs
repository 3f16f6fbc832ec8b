/*
 * Receives the cards that rank up for ActionCode.InvokeRankup. Each key of "rankup_result" leads
 * to an array of RankupCardData, which pairs a card index with the card's status.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class InvokeRankupReceiveData() : ReceiveBaseData(ActionCode.InvokeRankup)
{
    public Dictionary<string, RankupCardData[]?>? RankupResult;

    /// <summary>
    /// The two keys must differ. The indexer overwrites instead of throwing, so "7" given twice
    /// leaves one entry, holding second.
    /// </summary>
    public InvokeRankupReceiveData(string firstKey, RankupCardData[]? first, string secondKey, RankupCardData[]? second)
        : this() => RankupResult = new() { [firstKey] = first, [secondKey] = second };

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionaryArray("rankup_result", out RankupResult);

    public sealed class RankupCardData : IReceivedRecord
    {
        public int CardIndex;
        public CardStatusData? CardStatus;

        public RankupCardData()
        {
        }

        public RankupCardData(int cardIndex, CardStatusData? cardStatus)
        {
            CardIndex = cardIndex;
            CardStatus = cardStatus;
        }

        public bool Deserialize(IJsonReader reader) => reader.Read("card_index", out CardIndex) || reader.ReadObject("status", ref CardStatus);
    }
}
