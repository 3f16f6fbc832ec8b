/*
 * Checks how times are written: a server's time by the device's clock, and count-downs that run on
 * a label. The constructor sets the game's clock to a fixed noon, and ends are given relative to
 * it. The stage is then moved on by hand, so that each change of the text can be foreseen.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class TimeTests : IDisposable
{
    private static readonly DateTime now = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly SteppedStage stage = new();
    private readonly Label text = new SceneObject("Text").AddComponent<Label>();

    public TimeTests()
    {
        GameEngine.TimestampTimer.SetTimestamp(now);
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("2030-01-01 20:30:05", "2030/1/2 05:30:05")]
    [InlineData("2030-01-01T20:30:05Z", "2030/1/2 05:30:05")]
    [InlineData("2030-01-01T20:30:05+02:00", "2030/1/2 03:30:05")]
    [InlineData("soon", "soon")]
    public void AServersTimeShowsByTheDevicesClock(string utc, string shown)
    {
        // Making this stage is enough to put the device nine hours ahead: 20:30:05 becomes
        // 05:30:05 on the next day. A text that is no time comes back unchanged.
        var _ = new Stage(new ZonedTime(9));
        Assert.Equal(shown, GameUtility.formattedLocalTime(utc));
        // Leaves only the row without a zone, as parsing would shift the others to the clock of
        // the machine running the test. The added 700 milliseconds have to be dropped.
        if (DateTime.TryParse(utc, out var time) && !utc.Contains('+') && !utc.EndsWith('Z'))
            Assert.Equal(new DateTime(2030, 1, 2, 5, 30, 5), GameUtility.formattedLocalTime(time.AddMilliseconds(700)));
    }

    [Theory]
    [InlineData(26 * 3600, TimeEnum.none, "あと1日2:00:01")]
    [InlineData(26 * 3600, TimeEnum.ZeroDayHours, "あと1日")]
    [InlineData(2 * 3600 + 184, TimeEnum.ZeroDayHours, "あと2:03:05")]
    [InlineData(26 * 3600, TimeEnum.Hours, "あと2:00:01")]
    [InlineData(0.5, TimeEnum.Hours, "あと0:00:01")]
    public void ACountDownCountsTheSecondThatHasBegun(double seconds, TimeEnum form, string shown)
    {
        // The text is one second ahead of the whole seconds left, so 2:03:04 shows as 2:03:05.
        // ZeroDayHours gives hours only when no day is left, while Hours leaves the day out.
        GameUtility.CountDownTimer.SetTimerText(now.AddSeconds(seconds), text, form);
        Assert.Equal(shown, text.Text);
    }

    [Fact]
    public void ACountDownChangesWithTheSecondsAndEndsOnce()
    {
        var (updates, ends) = (0, 0);
        GameUtility.CountDownTimer.SetTimerText(now.AddSeconds(2.5), text, TimeEnum.Hours, () => updates++, () => ends++);
        var shown = text.Text[^1..];
        for (var i = 0; i < 8; i++)
        {
            stage.Jump(0.4);
            shown += text.Text[^1..];
        }

        // From 2.5 seconds in steps of 0.4 the last digit is 3 at 2.5 and 2.1, 2 at 1.7 and 1.3,
        // then 1, which stays after the end. Updates count the first text too.
        Assert.Equal(("332211111", 3, 1), (shown, updates, ends));
        GameUtility.CountDownTimer.SetTimerText(now, text, TimeEnum.Hours, () => updates++, () => ends++);
        // An end that has already come is reported at once, without an update.
        Assert.Equal((3, 2), (updates, ends));
    }

    [Fact]
    public void ACountDownEndsSilentlyWithItsText()
    {
        GameUtility.CountDownTimer.SetTimerText(now.AddSeconds(1), text, TimeEnum.none, () => { }, () => Assert.Fail("Nobody is there any more"));
        // With its label gone the count-down must stop: no callback, and nothing in the log.
        text.SceneObject.Destroy();
        using var log = new LogLines();
        stage.Jump(2);
        stage.Jump(2);
        Assert.Equal("", log.Take());
    }
}
