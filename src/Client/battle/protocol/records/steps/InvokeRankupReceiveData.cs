using Brannock.Serialization;

namespace Requests;

public sealed class InvokeRankupReceiveData() : ReceiveBaseData(ActionCode.InvokeRankup)
{
    public Dictionary<string, RankupCardData[]?>? RankupResult;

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
