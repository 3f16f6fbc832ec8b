using Game.Items;
using Requests.Http;

/// <summary>One of today's missions.</summary>
public sealed class DailyMissionData(HomeAPIReceiveData.DailyMissionEntry entry)
{
    public int MissionId { get; } = entry.MissionId;

    public string? Title { get; } = entry.Title;

    public string? Description { get; } = entry.Description;

    /// <summary>It is today's lucky one.</summary>
    public bool DailyLucky { get; } = entry.DailyLucky;

    /// <summary>Its goal is reached before it is announced: the day may turn while the player is elsewhere.</summary>
    public bool IsDone { get; } = entry.UserData is { Status: not MissionStatus.Nothing };

    public ItemData[] Rewards { get; } = entry.Rewards ?? [];
}
