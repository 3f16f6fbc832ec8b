using Server.Cards;
using Server.State;

namespace Server.Home;

/// <summary>A piece of news, which leads to a page.</summary>
/// <param name="Id">The higher, the further up it stands.</param>
/// <param name="Page">Its address below the player's language.</param>
/// <param name="Banner">The name of its picture, if it has one.</param>
internal sealed record Notice(int Id, NoticeKind Kind, Phrase Title, string Page, string? Banner = null)
{
    /// <summary>The seasons' ids count on from here, far below those of the weeks.</summary>
    private const int SeasonIds = 100;

    private static readonly Notice[] standing =
    [
        new(1, NoticeKind.Information, new("九つの野の物語", "The story of the nine fields"), "world/index.html", "world"),
        new(2, NoticeKind.Information, new("宝箱の集めかたと開けかた", "How to win and open treasure boxes"), "treasure/index.html"),
        new(3, NoticeKind.Maintenance, new("日付の切りかわりについて", "When a new day begins"), "days/index.html"),
        new(5, NoticeKind.News, new("シリアルコードをプレゼント", "Two serial codes for you"), "codes/index.html"),
        new(6, NoticeKind.News, new("九折へようこそ", "Welcome to Ninefold"), "beginner/pre_beginner.html", "steps"),
    ];

    /// <summary>Without one it is as old as its reader's account.</summary>
    public DateTime? Date { get; init; }

    /// <summary>Those that always stand, and those of the season and of the week's event, which are news again each time.</summary>
    public static IEnumerable<Notice> On(DateTime time)
    {
        var (season, festival) = (Season.On(time), Festival.On(time));
        var (japanese, english) = festival.Element.Name;
        var title = new Phrase($"「{japanese}の週」開催中", $"{english} Week is on");
        var opening = new Phrase($"{season.Name.Japanese}開催中", $"{season.Name.English} is on");
        return
        [
            .. standing,
            new(SeasonIds + season.Number, NoticeKind.News, opening, "vorsel_gp/index.html", "season") { Date = season.Begin },
            new(Festival.WeekOf(time), NoticeKind.News, title, "festival/index.html", festival.Picture) { Date = Festival.MondayOf(time) },
        ];
    }

    public static IEnumerable<Notice> UnreadBy(Visits visits, DateTime time) => On(time).Where(notice => !visits.ReadNotices.Contains(notice.Id));
}
