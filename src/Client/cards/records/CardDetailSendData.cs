using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Asks about a card, or a shield.</summary>
public sealed class CardDetailSendData(int masterCardId = 0)
{
    [JsonProperty("master_card_id")]
    public int MasterCardID = masterCardId;
}
