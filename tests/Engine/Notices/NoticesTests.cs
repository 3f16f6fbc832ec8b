/*
 * Drives scheduled notices with a clock that moves only when told to, and checks the order in
 * which they fall due, cancelling and monthly repetition.
 */
using Xunit;

namespace Engine.Tests;

public class NoticesTests
{
    [Fact]
    public void NoticesFallDueInOrderAndRepeat()
    {
        var time = new SteppedTime(new DateTimeOffset(2030, 1, 31, 12, 0, 0, TimeSpan.Zero));
        var stage = new Stage(time);
        var heard = new List<string>();
        Notices.FellDue.Add(notice => heard.Add(notice.Title));
        var later = Notices.Schedule("box", "The box is open.", TimeSpan.FromHours(3));
        var monthly = Notices.Schedule("month", "", TimeSpan.FromHours(1), NoticeRepeat.Month);
        Notices.Cancel(Notices.Schedule("never", "", TimeSpan.FromHours(2)));
        Notices.Schedule("now", "", TimeSpan.Zero);

        stage.Frame();
        Assert.Equal(["now"], heard);
        time.Advance(TimeSpan.FromHours(4));
        stage.Frame();
        // A second frame at the same moment must announce nothing again.
        stage.Frame();
        Assert.Equal(["now", "month", "box"], heard);
        Assert.Equal([monthly], Notices.Scheduled);
        Notices.Cancel(later);
        Assert.Equal(["now", "month"], Notices.Due.Select(notice => notice.Title));

        // 40 days lead from 31 January to 12 March, past the repeat on 28 February. The next one
        // falls on 31 March, so the short month does not shift the day for good.
        time.Advance(TimeSpan.FromDays(40));
        stage.Frame();
        Assert.Equal(["now", "month", "box", "month"], heard);
        Assert.Equal((3, 31), (monthly.Time.ToUniversalTime().Month, monthly.Time.ToUniversalTime().Day));
    }
}
