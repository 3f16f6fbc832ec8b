namespace Server.State;

internal static class ServerTime
{
    /// <summary>The date as the contract writes it: in UTC, without saying so, to the millisecond.</summary>
    public static DateTime GetServerTime(this TimeProvider time)
    {
        var now = time.GetUtcNow();
        return new DateTime(now.Ticks - now.Ticks % TimeSpan.TicksPerMillisecond, DateTimeKind.Unspecified);
    }
}
