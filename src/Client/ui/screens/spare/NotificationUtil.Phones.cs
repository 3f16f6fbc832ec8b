using Engine;

namespace Brannock.Notification;

/// <content>What the notification service of a phone is handed. On a desktop the game shows its notices itself.</content>
public static partial class NotificationUtil
{
    public static PhoneNotification CreateNotification(string bodyText, long _fireAfterSec, NoticeRepeat _repeatInterval) =>
        new(bodyText, DateTime.Now.AddSeconds(_fireAfterSec), _repeatInterval, new() { ["data"] = "add what is required" });

    /// <summary>The title names the action too.</summary>
    public static iOSSpecificProperties CreateiOSSpecificProperties(string title, int? badgeCount = null, string? AlertAction = null) => new(true, title, badgeCount);

    public static AndroidSpecificProperties CreateAndroidSpecificProperties(string ContentTitle, int? badgeCount = null, string TickerText = "通知", string? LargeIcon = null) =>
        new(ContentTitle, TickerText, LargeIcon, badgeCount);

    public sealed record PhoneNotification(string AlertBody, DateTime FireDate, NoticeRepeat RepeatInterval, Dictionary<string, string> UserInfo);

    public sealed record iOSSpecificProperties(bool HasAction, string AlertAction, int? BadgeCount);

    public sealed record AndroidSpecificProperties(string ContentTitle, string TickerText, string? LargeIcon, int? BadgeCount);
}
