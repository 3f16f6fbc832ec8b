/// <summary>
/// Tells rating points from battle points, or neither.
/// </summary>
public enum RankingPointType
{
    None = 0,
    RatingPoint = 1,
    BattlePoint = 2,
}
