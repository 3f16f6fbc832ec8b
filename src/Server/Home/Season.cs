using Server.Community;

namespace Server.Home;

/// <summary>A term of the season's ranking, as the home screen announces it.</summary>
/// <param name="Number">From 1.</param>
internal sealed record Season(int Number, DateTime Begin)
{
    private const int FirstYear = 2026;

    /// <summary>One for each quarter of the year.</summary>
    private static readonly Phrase[] mottoes = [new("霜の野", "Frost"), new("花の野", "Blossom"), new("雷の野", "Thunder"), new("実りの野", "Harvest")];

    public Phrase Name => new($"シーズン{Number}", $"Season {Number}");

    public Phrase Title => new($"{Name.Japanese} {Motto.Japanese}", $"{Name.English}: {Motto.English}");

    private Phrase Motto => mottoes[QuarterOf(Begin)];

    public static Season On(DateTime time)
    {
        var begin = new Term(Period.Season, time).Begin;
        return new((begin.Year - FirstYear) * mottoes.Length + QuarterOf(begin) + 1, begin);
    }

    private static int QuarterOf(DateTime time) => (time.Month - 1) / 3;
}
