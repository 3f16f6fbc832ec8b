using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What the player has marked, by master ids.</summary>
public sealed class BookmarksReceiveData
{
    [JsonProperty("card_bookmarks")]
    public int[]? Cards;

    [JsonProperty("shield_bookmarks")]
    public int[]? Shields;
}
