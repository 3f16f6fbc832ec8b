using System.Globalization;
using Engine;

namespace Brannock.Utility;

/// <summary>
/// Reads, compares and shows the server's times. An instance is a clock that runs on from a time the server has named.
/// </summary>
public sealed class GameTimeUtils(string serverTime)
{
    /// <summary>A frame that has run this long leaves the rest of its work to the next one.</summary>
    private const double FrameTimeBudget = 1 / 60f;

    private readonly DateTimeOffset start = Parse(serverTime);
    private readonly DateTimeOffset deviceStart = DeviceTime;

    public static DateTimeOffset DeviceTime => Stage.Current.Clock.Provider.GetLocalNow();

    public static TimeSpan DeviceTimeZone => DeviceTime.Offset;

    /// <summary>Follows the device's clock, also when that is set anew.</summary>
    public DateTimeOffset Now => start + (DeviceTime - deviceStart);

    public DateTimeOffset Utc => Now.ToUniversalTime();

    public DateTimeOffset Local => Now.ToOffset(DeviceTimeZone);

    /// <summary>Whether this frame has had its time.</summary>
    public static bool IsAboveFrameTimeBudget()
    {
        var clock = Stage.Current.Clock;
        return clock.RealTime - clock.FrameStart > FrameTimeBudget;
    }

    /// <param name="unixTime">Milliseconds, other than what <see cref="DateTimeToUnixTime"/> answers.</param>
    public static DateTime UnixTimeToDateTime(double unixTime) => DateTime.UnixEpoch.AddMilliseconds(Math.Round(unixTime, MidpointRounding.AwayFromZero));

    /// <inheritdoc cref="UnixTimeToDateTime"/>
    public static DateTimeOffset UnixTimeToDateTimeOffset(double unixTime) => new(UnixTimeToDateTime(unixTime));

    /// <summary>Seconds since 1970.</summary>
    public static double DateTimeToUnixTime(DateTimeOffset time) => (time - DateTimeOffset.UnixEpoch).TotalSeconds;

    public static DateTimeOffset DateTimeToDateTimeOffset(DateTime time, DateTimeKind kind) => new(DateTime.SpecifyKind(time, kind));

    public static int GetYear(string time) => Parse(time).Year;

    public static int GetMonth(string time) => Parse(time).Month;

    public static int GetDay(string time) => Parse(time).Day;

    public static int GetHour(string time) => Parse(time).Hour;

    public static int GetMin(string time) => Parse(time).Minute;

    public static int GetSec(string time) => Parse(time).Second;

    // These compare the parts alone: from 10:59 to 11:00 it is -59 minutes.
    public static int DiffYear(string time1, string time2) => GetYear(time2) - GetYear(time1);

    public static int DiffMonth(string time1, string time2) => GetMonth(time2) - GetMonth(time1);

    public static int DiffDay(string time1, string time2) => GetDay(time2) - GetDay(time1);

    public static int DiffHour(string time1, string time2) => GetHour(time2) - GetHour(time1);

    public static int DiffMin(string time1, string time2) => GetMin(time2) - GetMin(time1);

    public static int DiffSec(string time1, string time2) => GetSec(time2) - GetSec(time1);

    /// <summary>How much later the second time is.</summary>
    public static TimeSpan DiffTwoDateTime(string time1, string time2) => Parse(time2) - Parse(time1);

    /// <summary>The same moment in the device's time zone; times from east of Greenwich stay as they are.</summary>
    public static DateTimeOffset LocalTimeZone(DateTimeOffset time) => time.Offset > TimeSpan.Zero ? time : time.ToOffset(DeviceTimeZone);

    public static DateTimeOffset UTCtoLocal(DateTimeOffset time) => LocalTimeZone(time);

    public static string UTCtoLocal(DateTimeOffset time, string format) => LocalTimeZone(time).ToString(format, Localization.Culture);

    public static string UTCtoLocal(string time, string format) => UTCtoLocal(Parse(time), format);

    /// <summary>Shows a time by its own clock, as if that were the device's: a time in UTC is not moved.</summary>
    public static string UTCtoLocalOffset(DateTimeOffset time, string format)
    {
        var shown = time.Offset > TimeSpan.Zero ? time : new DateTimeOffset(time.DateTime + time.Offset, DeviceTimeZone);
        return shown.ToString(format, Localization.Culture);
    }

    public static string UTCtoLocalOffset(string time, string format) => UTCtoLocalOffset(Parse(time), format);

    public static DateTimeOffset AddHours(DateTimeOffset time, double hours) => time.AddHours(hours);

    private static DateTimeOffset Parse(string time) => DateTimeOffset.Parse(time, CultureInfo.InvariantCulture);
}
