/// <summary>Watching somebody else's battle, now or later.</summary>
public sealed class WatchingConnect
{
    public bool IsWatching { get; set; }

    public bool IsReplay { get; set; }

    /// <summary>Who is watched.</summary>
    public string TargetOpenId { get; set; } = "";
}
