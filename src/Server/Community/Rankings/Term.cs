using System.Globalization;

namespace Server.Community;

/// <summary>One day, week, month or season of a ranking, in server time.</summary>
internal readonly record struct Term
{
    private const string IdForm = "yyyyMMdd";
    private const int DaysPerWeek = 7;
    private const int MonthsPerSeason = 3;

    /// <summary>The term that a time lies in.</summary>
    public Term(Period period, DateTime time)
    {
        Period = period;
        Begin = period switch
        {
            Period.Day => time.Date,
            Period.Week => time.Date.AddDays(-(((int)time.DayOfWeek + DaysPerWeek - 1) % DaysPerWeek)),
            Period.Month => new DateTime(time.Year, time.Month, 1),
            Period.Season => new DateTime(time.Year, time.Month - (time.Month - 1) % MonthsPerSeason, 1),
        };
    }

    public Period Period { get; }

    public DateTime Begin { get; }

    /// <summary>When the next one begins.</summary>
    public DateTime End => Period switch
    {
        Period.Day => Begin.AddDays(1),
        Period.Week => Begin.AddDays(DaysPerWeek),
        Period.Month => Begin.AddMonths(1),
        Period.Season => Begin.AddMonths(MonthsPerSeason),
    };

    public Term Previous => new(Period, Begin.AddDays(-1));

    /// <summary>Its first day; ids sort as their terms follow each other.</summary>
    public string Id => Begin.ToString(IdForm, CultureInfo.InvariantCulture);

    /// <summary>None for a text that is no term's id.</summary>
    public static Term? Parse(Period period, string? id) =>
        DateTime.TryParseExact(id, IdForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) && new Term(period, day) is var term && term.Begin == day ? term : null;
}
