using System.Globalization;
using Engine;

/// <summary>Reads the server's times, which are UTC unless they name another offset.</summary>
public static class ServerTime
{
    public static DateTimeOffset Instant(DateTime time) => time.Kind == DateTimeKind.Unspecified ? new DateTimeOffset(time, TimeSpan.Zero) : time;

    /// <summary>What the device's clock read at that time.</summary>
    public static DateTime Local(DateTime time) => TimeZoneInfo.ConvertTime(Instant(time), Stage.Current.Clock.Provider.LocalTimeZone).DateTime;

    /// <summary>Null for a text that is no time.</summary>
    public static DateTime? Parse(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time.UtcDateTime : null;

    /// <summary>Writes it by the device's clock; null for a text that is no time.</summary>
    public static string? LocalText(string? text, string format) => Parse(text) is { } time ? Local(time).ToString(format, CultureInfo.InvariantCulture) : null;
}
