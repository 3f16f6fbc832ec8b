using Game.Cards;

namespace Game.CardFilter;

/// <summary>Shields by their finish, and by whether the player owns or has marked them.</summary>
public sealed class UIFilterShield : UIToggleFilterBase
{
    protected override void OnToggleFilterPrepare(ToggleFilter toggle, Action callback)
    {
        if (toggle.Category == FilterCategory.Shield_Bookmark)
            BookmarkUtil.UpdateBookmarkData(callback);
        else
            callback();
    }

    protected override bool executeToggleFilter(IShield shield, ToggleFilter toggle) => ShieldFilterUtil.Passes(shield, toggle.Category);
}
