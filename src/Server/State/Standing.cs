namespace Server.State;

/// <summary>Where a player stands in ranked battles.</summary>
internal sealed class Standing : IDocument
{
    public const int HighestGrade = 5;
    public const int StepsPerGrade = 3;
    public const int HighestRank = HighestGrade * StepsPerGrade - 1;

    private const int FullGauge = 5;

    public static string Name => "standing";

    /// <summary>From 1, bronze, to 5, diamond.</summary>
    public int Grade { get; set; } = 1;

    /// <summary>The step within the grade.</summary>
    public int GradeLevel { get; set; } = 1;

    /// <summary>Grade and step as one number, from 0.</summary>
    public int Rank => (Grade - 1) * StepsPerGrade + GradeLevel - 1;

    /// <summary>The wins in a row.</summary>
    public int Streak { get; set; }

    public int Wins { get; set; }

    /// <summary>None at the highest rank.</summary>
    public int WinsToRise => Rank == HighestRank ? 0 : FullGauge;

    public int Losses { get; set; }

    /// <summary>None at the first step of a grade, which cannot be lost.</summary>
    public int LossesToFall => GradeLevel == 1 ? 0 : FullGauge;

    /// <summary>Those of the present month.</summary>
    public int BattlePoint { get; set; }

    public int RatingPoint { get; set; }

    /// <summary>Only the highest grade has one.</summary>
    public int? Rating => Grade == HighestGrade && RatingPoint > 0 ? RatingPoint : null;

    /// <summary>The place in the ranking by battle points; 0 before the first battle.</summary>
    public int Position { get; set; }

    /// <summary>Likewise by rating points.</summary>
    public int RatingPosition { get; set; }

    public Standing Copy() => (Standing)MemberwiseClone();
}
