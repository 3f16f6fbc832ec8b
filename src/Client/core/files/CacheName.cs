namespace Brannock.Utility;

/// <summary>What screens hand to one another through <see cref="GameCacheUtils"/>.</summary>
public enum CacheName
{
    CARD_MASTER_DATA = 0,
    SHIELD_MASTER_DATA = 1,
    USER_DATA = 2,
    USER_DECK_DATA = 3,
    USER_CARD_DATA = 4,
    USER_SHIELD_DATA = 5,
    RESPONS_DATA = 6,
}
