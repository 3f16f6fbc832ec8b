using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class InvitationIndexReceiveData
{
    [JsonProperty("invitation_id")]
    public int InvitationId;

    /// <summary>What the first friend earns the player, the second, and so on.</summary>
    [JsonProperty("rewards")]
    public ItemData[][]? Rewards;

    /// <summary>How many friends have come.</summary>
    [JsonProperty("invite_count")]
    public int InviteCount;
}
