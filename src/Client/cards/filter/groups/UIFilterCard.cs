/*
 * Tests cards against the chosen toggles through CardFilterUtil, after fetching bookmarks where a
 * toggle needs them.
 */
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Cards by their finish, and by whether the player owns or has marked them.</summary>
public sealed class UIFilterCard : UIToggleFilterBase
{
    protected override void Setup(FilterSetupData? setupData, List<ToggleFilterData> dataList)
    {
        base.Setup(setupData, dataList);
        // The deck picker lists owned cards only, so this toggle could match none of them.
        if (setupData?.CallingScreen == CallingScreen.Deck)
            ToggleFilterObjects.Find(toggle => toggle.Category == FilterCategory.Card_NotOwn)?.SetActive(false);
    }

    protected override void OnToggleFilterPrepare(ToggleFilter toggle, Action callback)
    {
        // Both branches must pass the callback on, since preparation waits for it.
        if (toggle.Category == FilterCategory.Card_Bookmark)
            BookmarkUtil.UpdateBookmarkData(callback);
        else
            callback();
    }

    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => CardFilterUtil.Passes(card, toggle.Category);
}
