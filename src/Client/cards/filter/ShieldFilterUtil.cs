using Game.Cards;

namespace Game.CardFilter;

public static class ShieldFilterUtil
{
    public static List<IShield> FilterExecute(List<IShield> shields, FilterCategory category) => shields.FindAll(shield => Passes(shield, category));

    /// <summary>Whether a shield has a finish, or the player owns, lacks or has marked it. Any other category lets it pass.</summary>
    public static bool Passes(IShield shield, FilterCategory category) => category switch
    {
        FilterCategory.Card_Normal => shield.CardEffect == CardEffect.Normal,
        FilterCategory.Card_Holo => shield.CardEffect == CardEffect.Hologram,
        FilterCategory.Card_Own => GameDatabase.UserCard.HasShield(shield.MasterShieldId),
        FilterCategory.Card_NotOwn => !GameDatabase.UserCard.HasShield(shield.MasterShieldId),
        FilterCategory.Shield_Bookmark => GameDatabase.UserCard.IsShieldBookmark(shield.MasterShieldId),
        _ => true,
    };
}
