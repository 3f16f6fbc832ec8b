namespace Server.State;

internal static class ServerTime
{
    /// <summary>The date as the contract writes it: in UTC, without saying so, to the millisecond.</summary>
    public static DateTime GetServerTime(this TimeProvider time)
    {
        var now = time.GetUtcNow();
        return new DateTime(now.Ticks - now.Ticks % TimeSpan.TicksPerMillisecond, DateTimeKind.Unspecified);
    }

    /// <summary>For the keys whose dates say that they are in UTC.</summary>
    public static DateTimeOffset WithOffset(this DateTime serverTime) => new(serverTime.Ticks, TimeSpan.Zero);
}
