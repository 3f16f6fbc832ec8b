using Game.Const;
using Requests.Http;

/// <summary>A present that has been received.</summary>
public sealed class PresentHistoryItem(PresentHistoryReceiveData.PresentData entry) : PresentItem(entry, entry.PresentId, entry.Message)
{
    /// <summary>The day, as it is written.</summary>
    public string? ReceivedTime { get; } = ServerTime.LocalText(entry.ReceiveAt, TimeFormat.REWARD_RECEIVED);
}
