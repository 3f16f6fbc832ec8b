namespace Engine;

/// <summary>
/// Notices that fall due at a time, as long as the program runs. How they look is up to whoever hears of them.
/// </summary>
public static class Notices
{
    /// <summary>Raised in the frame in which a notice falls due.</summary>
    public static EventList<Notice> FellDue => Board.FellDue;

    /// <summary>What is still to come, the next one first.</summary>
    public static IReadOnlyList<Notice> Scheduled => Board.Scheduled;

    /// <summary>What has fallen due and has not been cancelled since, the oldest first.</summary>
    public static IReadOnlyList<Notice> Due => Board.Due;

    private static NoticeBoard Board => Stage.Current.Service<NoticeBoard>();

    public static Notice Schedule(string title, string text, TimeSpan delay, NoticeRepeat repeat = NoticeRepeat.None) =>
        Board.Add(title, text, delay, repeat);

    /// <summary>Takes a notice back, or puts it away once the player has seen it; what repeats does not come again.</summary>
    public static void Cancel(Notice notice) => Board.Remove(notice);

    /// <summary>Puts away all that has fallen due; what repeats comes again.</summary>
    public static void ClearDue() => Board.Due.Clear();
}
