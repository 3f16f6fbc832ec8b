using System.Globalization;

/// <summary>Reads the server's times, which are UTC unless they name another offset.</summary>
public static class ServerTime
{
    public static DateTimeOffset Instant(DateTime time) => time.Kind == DateTimeKind.Unspecified ? new DateTimeOffset(time, TimeSpan.Zero) : time;

    /// <summary>What the device's clock read at that time.</summary>
    public static DateTime Local(DateTime time) => GameUtility.formattedLocalTime(Instant(time).UtcDateTime);

    /// <summary>Null for a text that is no time.</summary>
    public static DateTime? Parse(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time.UtcDateTime : null;
}
