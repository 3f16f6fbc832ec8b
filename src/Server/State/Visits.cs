namespace Server.State;

/// <summary>When the player has come, and what they have been shown.</summary>
internal sealed class Visits : IDocument
{
    private const int BonusDays = 7;

    public static string Name => "visits";

    public int Count { get; set; }

    /// <summary>The days after the first on which they came.</summary>
    public int Days { get; set; }

    public DateTime LastDay { get; set; }

    /// <summary>They have got something for today, and has still to be told.</summary>
    public bool HasBonusNews { get; set; }

    /// <summary>The last season that was announced to them.</summary>
    public int Season { get; set; }

    /// <summary>The day of the run of bonuses that today counts as, from 1.</summary>
    public int BonusDay => (Days - 1) % BonusDays + 1;

    /// <summary>What a day of the run brings, in crystals.</summary>
    public static IEnumerable<(int Day, int Crystals)> Bonuses => Enumerable.Range(1, BonusDays).Select(day => (day, day == BonusDays ? 200 : 50));

    /// <summary>Counts a start of the game. True on the first of each day but the very first, which has its own gifts.</summary>
    public bool Come(DateTime now)
    {
        var isNewDay = Count > 0 && now.Date > LastDay;
        Count++;
        LastDay = now.Date;
        if (!isNewDay)
            return false;
        Days++;
        return HasBonusNews = true;
    }
}
