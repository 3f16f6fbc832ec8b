/*
 * Binds the generic list page to shields, with a tap's index used as the place in Items.
 */
using Engine;
using Game.Cards;
using Game.CardScroller;
using Game.DeckEdit;

namespace Game.CardTab;

/// <summary>It hides once its rows are there: screens begin with their cards.</summary>
public class ShieldTab : ListTab<IShield, ScrollShieldResponse>
{
    [Fill]
    public DeckShieldScroller ShieldScroller;

    public List<IShield> Shields => Items;

    protected override CellScroller<ScrollShieldResponse> Scroller => ShieldScroller;

    public override void Initialize(List<IShield> items, Action? callback) => base.Initialize(items, () =>
    {
        // Hides before calling back, so a callback that shows the page is not undone.
        SetActive(false);
        callback?.Invoke();
    });

    protected override int IndexOf(ScrollShieldResponse response) => response.Index;
}
