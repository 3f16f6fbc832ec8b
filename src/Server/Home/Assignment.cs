using Server.Economy;

namespace Server.Home;

/// <summary>A mission as it is set for a span of time. Set anew, it begins anew.</summary>
/// <param name="IsLucky">It brings twice as much.</param>
internal sealed record Assignment(int MissionId, MissionKind Kind, DateTime Start, DateTime End, bool IsLucky = false)
{
    public Mission Mission => MissionBook.Find(MissionId);

    /// <summary>A completed one keeps them, also if its mission is retired before they are fetched.</summary>
    public IReadOnlyList<Reward> Rewards
    {
        get => field ?? [.. Mission.Rewards.Select(reward => IsLucky ? reward with { Count = reward.Count * 2 } : reward)];
        init;
    }
}
