using Engine;

namespace Brannock.Notification;

/// <summary>Tells the player something at a later time, as long as the game still runs then.</summary>
public static partial class NotificationUtil
{
    /// <param name="title">The first line.</param>
    /// <param name="bodyText">What there is to tell.</param>
    /// <param name="_fireAfterSec">Seconds from now.</param>
    /// <param name="badgeCount">For a number on the game's icon; a desktop shows none.</param>
    /// <param name="_repeatInterval">After which span it comes again.</param>
    /// <returns>What takes the notice back, see <see cref="Notices.Cancel"/>.</returns>
    public static Notice LocalPush(string title, string bodyText, long _fireAfterSec, int badgeCount, NoticeRepeat _repeatInterval = NoticeRepeat.None) =>
        Notices.Schedule(title, bodyText, TimeSpan.FromSeconds(_fireAfterSec), _repeatInterval);
}
