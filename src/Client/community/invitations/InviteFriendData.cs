using Game.Items;
using Requests.Http;

/// <summary>How far the player has come with inviting friends.</summary>
public sealed class InviteFriendData(InvitationIndexReceiveData status)
{
    public int InviteId { get; } = status.InvitationId;

    public int InviteCount { get; } = status.InviteCount;

    /// <summary>One list for each friend.</summary>
    public List<List<Item>> Rewards { get; } = [.. (status.Rewards ?? []).Select(tier => tier.Select(reward => new Item(reward)).ToList())];

    public int RewardRestCount => Math.Max(Rewards.Count - InviteCount, 0);
}
