using Engine;
using Game.Const;
using Requests.Http;

/// <summary>News for the player. All who show it share one record, so what they have read stays read.</summary>
public sealed class NoticeData(HomeAPIReceiveData.NoticeEntry entry) : IBanner
{
    public string Title { get; } = entry.Title ?? "";

    public NoticeType Type { get; } = (NoticeType)entry.Type;

    public int NoticeId { get; } = entry.InfoId;

    public string? WebViewURL { get; } = entry.WebViewURL;

    /// <summary>The day, as it is written.</summary>
    public string ShowDateTime { get; } = ServerTime.LocalText(entry.ShowDateTime, TimeFormat.NOTICE) ?? "";

    public bool Unread { get; set; } = entry.Unread;

    /// <summary>The highest comes first.</summary>
    public int SortId { get; } = entry.SortId;

    public Texture? Texture { get; set; }

    public string? BannerURL { get; } = entry.BannerURL;

    public bool HasBanner => !string.IsNullOrEmpty(BannerURL);
}
