using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The copies to give up; only the list of one kind is set.</summary>
public sealed class RecycleSendData
{
    [JsonProperty("cards")]
    public Cards[]? cards;

    [JsonProperty("shields")]
    public Shields[]? shields;

    public sealed record Cards([property: JsonProperty("card_id")] int CardId, [property: JsonProperty("num")] int Num);

    public sealed record Shields([property: JsonProperty("shield_id")] int CardId, [property: JsonProperty("num")] int Num);
}
