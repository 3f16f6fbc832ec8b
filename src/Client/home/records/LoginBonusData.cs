using Requests.Http;

/// <summary>A run of days with something for each login.</summary>
public sealed class LoginBonusData(HomeAPIReceiveData.LoginBonusEntry entry)
{
    public int LoginBonusId { get; } = entry.LoginBonusId;

    public int Type { get; } = entry.Type;

    public string? Name { get; } = entry.Name;

    public string? StartAt { get; } = entry.StartAt;

    public string? EndAt { get; } = entry.EndAt;

    public bool isLoop { get; } = entry.isLoop;

    public bool isConsecutive { get; } = entry.isConsecutive;

    public int TotalDays { get; } = entry.TotalDays;

    /// <summary>The picture behind the days.</summary>
    public string? EffectURL { get; } = entry.EffectURL;

    /// <summary>The picture over it.</summary>
    public string? EffectFrameURL { get; } = entry.EffectFrameURL;

    /// <summary>The day that today's login counts as, from 1.</summary>
    public int ReceiveDay { get; } = entry.ReceiveDay;

    public List<LoginBonusItem> Rewards { get; } = [.. (entry.Rewards ?? []).Select(reward => new LoginBonusItem(reward))];

    public List<LoginBonusItem> TodayRewards => GetRewards(ReceiveDay);

    public List<LoginBonusItem> NextRewards => GetRewards(ReceiveDay + 1);

    public List<LoginBonusItem> GetRewards(int day) => Rewards.FindAll(reward => reward.Day == day);
}
