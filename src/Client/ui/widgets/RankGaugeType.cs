namespace Brannock.UI;

/// <summary>Which of the two gauges beside a rank emblem is meant.</summary>
public enum RankGaugeType
{
    WIN = 0,
    LOSE = 1,
}
