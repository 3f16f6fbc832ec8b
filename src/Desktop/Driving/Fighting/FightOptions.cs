using System.Globalization;

namespace Desktop.Driving;

/// <summary>The words of the step "fight".</summary>
internal sealed record FightOptions
{
    /// <summary>Whether anything is chosen that the screen offers, instead of what the computer would choose.</summary>
    public bool IsRandom { get; init; }

    /// <summary>The fight stops as soon as the <see cref="Count"/>th step of this kind has begun.</summary>
    public GameBattleEvent Until { get; init; } = GameBattleEvent.Unknown;

    public int Count { get; init; } = 1;

    /// <summary>What the names of a series of pictures begin with.</summary>
    public string? Film { get; init; }

    public double SecondsBetweenPictures { get; init; } = 1;

    public static FightOptions Parse(string[] words) => words switch
    {
        [] => new FightOptions(),
        ["random", .. var rest] => Parse(rest) with { IsRandom = true },
        ["film", var name, .. var rest] => Parse(rest) with { Film = name },
        ["every", var seconds, .. var rest] => Parse(rest) with { SecondsBetweenPictures = double.Parse(seconds, CultureInfo.InvariantCulture) },
        ["until", var step] => new FightOptions { Until = Enum.Parse<GameBattleEvent>(step) },
        ["until", var step, var count] => Parse(["until", step]) with { Count = int.Parse(count, CultureInfo.InvariantCulture) },
        _ => throw new FormatException("it takes [random] [film NAME [every SECONDS]] [until STEP [COUNT]]"),
    };
}
