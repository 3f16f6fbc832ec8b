namespace Brannock.UI;

/// <summary>The grades of ranked battles.</summary>
public enum RankGrade
{
    NONE = 0,
    BRONZE = 1,
    SILVER = 2,
    GOLD = 3,
    PLATINUM = 4,
    DIAMOND = 5,
}
