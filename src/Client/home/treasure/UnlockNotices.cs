using Brannock.Notification;
using Engine;

/// <summary>Tells the player when a treasure box can be opened, unless a key has opened it before.</summary>
internal static class UnlockNotices
{
    private static readonly Dictionary<int, Notice> bySlot = [];

    public static void Schedule(int slotNo, TreasureBoxMasterData box) => bySlot[slotNo] = NotificationUtil.LocalPush(
        Localization.Get("Treasure/TreasureNotificationTitle"), Localization.Get("Treasure/TreasureNotificationDesc"), box.OpenMinutes * 60L, 1);

    public static void Cancel(int slotNo)
    {
        if (bySlot.Remove(slotNo, out var notice))
            Notices.Cancel(notice);
    }
}
