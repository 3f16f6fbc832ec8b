using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The keys, tickets and other things that the player can use.</summary>
public sealed class ItemListReceiveData
{
    [JsonProperty("items")]
    public ItemEntry[]? Items;

    public sealed class ItemEntry : ItemData
    {
        [JsonProperty("expired_at")]
        public DateTime? ExpiredAt;

        [JsonProperty("description")]
        public string? Description;
    }
}
