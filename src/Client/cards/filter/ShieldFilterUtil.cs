using Game.Cards;

namespace Game.CardFilter;

public static class ShieldFilterUtil
{
    /// <summary>The shields of a finish, or that the player owns, lacks or has marked. For any other category the list itself comes back.</summary>
    public static List<IShield> FilterExecute(List<IShield> shields, FilterCategory category) => category switch
    {
        FilterCategory.Card_Normal => shields.FindAll(shield => shield.CardEffect == CardEffect.Normal),
        FilterCategory.Card_Holo => shields.FindAll(shield => shield.CardEffect == CardEffect.Hologram),
        FilterCategory.Card_Own => shields.FindAll(shield => GameDatabase.UserCard.HasShield(shield.MasterShieldId)),
        FilterCategory.Card_NotOwn => shields.FindAll(shield => !GameDatabase.UserCard.HasShield(shield.MasterShieldId)),
        FilterCategory.Shield_Bookmark => shields.FindAll(shield => GameDatabase.UserCard.IsShieldBookmark(shield.MasterShieldId)),
        _ => shields,
    };
}
