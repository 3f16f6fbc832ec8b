namespace Engine;

/// <summary>Something that the player wants to be told at a certain time.</summary>
/// <param name="title">The first line.</param>
/// <param name="text">What there is to tell.</param>
/// <param name="time">When it falls due, on the player's clock.</param>
/// <param name="repeat">After which span it falls due again.</param>
public sealed class Notice(string title, string text, DateTimeOffset time, NoticeRepeat repeat)
{
    private int repetitions;

    public string Title { get; } = title;

    public string Text { get; } = text;

    /// <summary>When it falls due next.</summary>
    public DateTimeOffset Time => Repeat switch
    {
        NoticeRepeat.Minute => time.AddMinutes(repetitions),
        NoticeRepeat.Hour => time.AddHours(repetitions),
        NoticeRepeat.Day => time.AddDays(repetitions),
        NoticeRepeat.Week => time.AddDays(7 * repetitions),
        NoticeRepeat.Month => time.AddMonths(repetitions),
        NoticeRepeat.Year => time.AddYears(repetitions),
        _ => time,
    };

    public NoticeRepeat Repeat { get; } = repeat;

    /// <summary>Goes on to the first repetition that still lies ahead.</summary>
    internal void MoveBeyond(DateTimeOffset now)
    {
        while (Time <= now)
            repetitions++;
    }
}
