using Game.Const;
using Requests.Http;

/// <summary>A present that waits.</summary>
public sealed class PresentRewardItem(PresentIndexReceiveData.PresentEntry entry) : PresentItem(entry, entry.PresentId, entry.Message)
{
    /// <summary>As it is written; null where it waits for ever.</summary>
    public string? ExpireTime { get; } = ServerTime.LocalText(entry.ExpireAt, TimeFormat.REWARD_EXPIRED);
}
