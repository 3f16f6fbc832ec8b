namespace Brannock.UI;

/// <summary>What a battle has done to a player's rank.</summary>
public enum RankPromotion
{
    UNCHANGED = 0,
    PROMOTION = 1,
    DEMOTION = 2,
}
