using Server.State;

namespace Server.Home;

/// <summary>A piece of news, which leads to a page.</summary>
/// <param name="Id">The higher, the further up it stands.</param>
/// <param name="Page">Its address below the player's language.</param>
/// <param name="Banner">The name of its picture, if it has one.</param>
internal sealed record Notice(int Id, NoticeKind Kind, Phrase Title, string Page, string? Banner = null)
{
    private static readonly Notice[] Standing =
    [
        new(1, NoticeKind.Information, new("九つの野の物語", "The story of the nine fields"), "world/index.html", "world"),
        new(2, NoticeKind.Information, new("宝箱の集めかたと開けかた", "How to win and open treasure boxes"), "treasure/index.html"),
        new(3, NoticeKind.Maintenance, new("日付の切りかわりについて", "When the day turns"), "days/index.html"),
        new(4, NoticeKind.News, new("シーズン1 開幕", "Season 1 begins"), "vorsel_gp/index.html", "season"),
        new(5, NoticeKind.News, new("シリアルコードをプレゼント", "Two serial codes for you"), "codes/index.html"),
        new(6, NoticeKind.News, new("九折へようこそ", "Welcome to Ninefold"), "beginner/pre_beginner.html", "steps"),
    ];

    /// <summary>Without one it is as old as its reader's account.</summary>
    public DateTime? Date { get; init; }

    /// <summary>Those that always stand, and that of the week's event, which is news again each week.</summary>
    public static IEnumerable<Notice> On(DateTime time)
    {
        var festival = Festival.On(time);
        var (japanese, english) = festival.ElementName;
        var title = new Phrase($"「{japanese}の週」開催中", $"The Week of {english} has begun");
        return Standing.Append(new(Festival.WeekOf(time), NoticeKind.News, title, "festival/index.html", festival.Picture) { Date = Festival.MondayOf(time) });
    }

    public static IEnumerable<Notice> UnreadBy(Visits visits, DateTime time) => On(time).Where(notice => !visits.ReadNotices.Contains(notice.Id));
}
