using Engine;

/// <content>Says how long ago something was.</content>
public sealed partial class GameEngine
{
    /// <summary>
    /// <see cref="GetTimePassedText"/> for what may have happened just now: the game's copy of the server's clock lags a little, so it may seem to lie ahead.
    /// </summary>
    public static string GetRecentTimeText(DateTimeOffset time)
    {
        var now = ServerTime.Instant(TimestampTimer.Now);
        return GetTimePassedText(time < now ? time : now);
    }

    /// <summary>The minutes, hours or days since then, by the server's clock.</summary>
    public static string GetTimePassedText(DateTimeOffset inputDateTime)
    {
        var passed = ServerTime.Instant(TimestampTimer.Now) - inputDateTime;
        if (passed < TimeSpan.Zero)
        {
            Log.Warning("[GetTimePassedText]未来日付変換");
            return Localization.Format("SNS/last_login_1", 0);
        }

        if (passed.TotalDays >= 7)
            return Localization.Get("SNS/last_login_4");
        if (passed.TotalDays >= 1)
            return Localization.Format("SNS/last_login_3", passed.Days);

        // One hour exactly is still told as 60 minutes.
        return passed.TotalHours > 1
            ? Localization.Format("SNS/last_login_2", passed.Hours)
            : Localization.Format("SNS/last_login_1", (int)passed.TotalMinutes);
    }
}
