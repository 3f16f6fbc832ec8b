using Brannock.Notification;
using Engine;

/// <summary>Tells the player when a treasure box can be opened, unless a key has opened it before.</summary>
internal static class UnlockNotices
{
    private static readonly Dictionary<int, Notice> bySlot = [];

    /// <summary>Schedules all anew by what the server knows: notices end with the program, and a box may take hours.</summary>
    public static void ScheduleAll(InProgressData[] boxes)
    {
        foreach (var slotNo in bySlot.Keys)
            Cancel(slotNo);
        foreach (var box in boxes.Where(box => !box.isUnlocked))
            Schedule(box);
    }

    public static void Schedule(InProgressData box) => bySlot[box.SlotNo] = NotificationUtil.LocalPush(
        Localization.Get("Treasure/TreasureNotificationTitle"), Localization.Get("Treasure/TreasureNotificationDesc"), (long)Math.Ceiling(box.LeftSpan.TotalSeconds), 1);

    public static void Cancel(int slotNo)
    {
        if (bySlot.Remove(slotNo, out var notice))
            Notices.Cancel(notice);
    }
}
