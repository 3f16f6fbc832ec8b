/*
 * Fills a term's heading with the day it began and the time left until it ends, both worked out in
 * Setup.
 */
using Engine;

/// <summary>Says when a term of rookies began and how long it still runs.</summary>
public sealed class RankingRookieItemTitle : Component
{
    [Fill]
    private Label date;

    [Fill]
    private Label remainingTime;

    /// <summary>
    /// Only the largest whole unit is told: 2 days 5 hours gives 2 days, 5 hours 40 minutes gives 5
    /// hours, and 30 seconds gives 0 minutes. A negative span has a text of its own.
    /// </summary>
    public static string RemainingText(TimeSpan left) => left switch
    {
        { Ticks: < 0 } => Localization.Get("Ranking/Ranking46"),
        { Days: > 0 } => Localization.Format("Ranking/Ranking43", left.Days),
        { Hours: > 0 } => Localization.Format("Ranking/Ranking44", left.Hours),
        _ => Localization.Format("Ranking/Ranking45", left.Minutes),
    };

    public void Setup(string? beginDate, string? endDate)
    {
        if (ServerTime.Parse(beginDate) is { } begin && ServerTime.Local(begin) is var day)
            date.Text = Localization.Format("Ranking/Ranking47", day.Year, day.Month, day.Day);
        // When Parse yields null the whole difference is null, and the zero put in its place reads
        // as 0 minutes, not as a term that has ended.
        remainingTime.Text = RemainingText(ServerTime.Parse(endDate) - GameEngine.TimestampTimer.Now ?? TimeSpan.Zero);
    }
}
