/*
 * Checks the time helpers in GameTimeUtils and the two timers against a clock that the test
 * controls. The code under test is not handed the Stage; it finds the time zone and the current
 * time through the one made last, so each test that needs them makes its own first.
 */
using System.Globalization;
using Brannock.Utility;
using Engine;
using Xunit;

namespace Client.Tests;

public class GameTimeTests
{
    private const string Format = "MM/dd HH:mm zzz";

    /// <summary>Times as a device in Tokyo shows them: its zone's time, and the server's own clock with the device's offset.</summary>
    [Theory]
    [InlineData("2020-01-01T20:00:00Z", "01/02 05:00 +09:00", "01/01 20:00 +09:00")]
    [InlineData("2020-01-01T20:00:00+08:00", "01/01 20:00 +08:00", "01/01 20:00 +08:00")]
    [InlineData("2020-01-01T20:00:00-05:00", "01/02 10:00 +09:00", "01/01 15:00 +09:00")]
    public void ServerTimesAreShownInTheDevicesZone(string time, string local, string offset)
    {
        // 20:00 UTC is 05:00 the next day in Tokyo. UTCtoLocalOffset adds the text's own offset to
        // its clock instead, so 20:00 with -05:00 gives 15:00, and shows +09:00. A text with
        // +08:00 comes back unchanged from both.
        _ = new Stage(new TokyoTime());
        var culture = CultureInfo.CurrentCulture;
        // The "/" and ":" in a format stand for the culture's own separators, so the expected
        // texts hold only for a fixed culture.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal((local, offset), (GameTimeUtils.UTCtoLocal(time, Format), GameTimeUtils.UTCtoLocalOffset(time, Format)));
        CultureInfo.CurrentCulture = culture;
    }

    [Fact]
    public void TimesAreComparedByPartsOrAsAWhole()
    {
        const string Before = "2020-01-01T10:59:00Z";
        const string After = "2020-01-01T11:00:00Z";
        // DiffMin subtracts only the minute parts, 0 - 59, though the times are one minute apart.
        // DiffTwoDateTime subtracts the whole times, also second minus first.
        Assert.Equal(-59, GameTimeUtils.DiffMin(Before, After));
        Assert.Equal(TimeSpan.FromMinutes(-1), GameTimeUtils.DiffTwoDateTime(After, Before));

        // Milliseconds go in, seconds come out.
        var second = GameTimeUtils.UnixTimeToDateTimeOffset(1000);
        Assert.Equal(new DateTimeOffset(1970, 1, 1, 0, 0, 1, TimeSpan.Zero), second);
        Assert.Equal(1, GameTimeUtils.DateTimeToUnixTime(second));
    }

    [Fact]
    public void ClocksRunOnWithRealTime()
    {
        var time = new SteppedTime();
        var stage = new Stage(time);
        var server = new TimestampTimer();
        var pause = new DateTimeTimer(TimeSpan.FromSeconds(3));
        server.SetTimestamp(new DateTime(2020, 1, 1));
        // A timer that has not been started shows no elapsed time.
        Assert.Equal((TimeSpan.Zero, false), (pause.ElapsedTime, pause.IsIntervalPassed));
        pause.Start();
        // The budget is measured from the start of the frame: 16 ms are within it, 17 ms are not,
        // and the next Frame starts the count again.
        stage.Frame();
        time.Advance(TimeSpan.FromMilliseconds(16));
        Assert.False(GameTimeUtils.IsAboveFrameTimeBudget());
        time.Advance(TimeSpan.FromMilliseconds(1));
        Assert.True(GameTimeUtils.IsAboveFrameTimeBudget());
        stage.Frame();
        Assert.False(GameTimeUtils.IsAboveFrameTimeBudget());

        time.Advance(TimeSpan.FromSeconds(3));
        // 16 ms, 1 ms and 3 s have passed since both clocks were set going.
        Assert.Equal(new DateTime(2020, 1, 1).AddSeconds(3.017), server.Now);
        pause.Stop();
        // These seconds fall after Stop and are not counted: 3.017 s remain, which is past the
        // interval of 3 s.
        time.Advance(TimeSpan.FromSeconds(3));
        Assert.Equal((TimeSpan.FromSeconds(3.017), true), (pause.ElapsedTime, pause.IsIntervalPassed));
        pause.Reset();
        Assert.Equal(TimeSpan.Zero, pause.ElapsedTime);
    }

    private sealed class TokyoTime : TimeProvider
    {
        /// <summary>
        /// A fixed offset without daylight saving rules, so the result does not depend on the zone
        /// of the machine that runs the test.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Tokyo", TimeSpan.FromHours(9), null, null);
    }
}
