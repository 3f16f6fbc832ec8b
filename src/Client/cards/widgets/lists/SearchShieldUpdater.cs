using Brannock.AdvScroll;
using Engine;
using Game.Cards;
using Game.CardScroller;

namespace Game.CardSearch;

/// <summary>Shows a shield of the collection with the number of its copies; grey when there are none.</summary>
public sealed class SearchShieldUpdater : ScrollShieldUpdater
{
    [Fill]
    public Label? CounterText;

    public void SetCounterText(int count) => OwnedCount.ShowShort(CounterText, count);

    public override void Show(bool value)
    {
        CounterText?.SceneObject.SetActive(value);
        base.Show(value);
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        base.onUpdate(index, scrollData);
        Hide(true);
        if (shield is null)
            return;
        var shieldHelper = new ScrollShieldHelper(shield);
        SetCounterText(shieldHelper.Count);
        ScrollShield.OnScrollUpdate(shieldHelper, () => Show(true));
    }
}
