using Brannock.AdvScroll;
using Engine;
using Game.Cards;
using Game.CardScroller;

namespace Game.CardSearch;

/// <summary>Shows a card of the collection with the number of its copies; grey when there are none.</summary>
public sealed class SearchCardUpdater : ScrollCardUpdater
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
        if (card is null)
            return;
        var cardHelper = new ScrollCardHelper(card);
        SetCounterText(cardHelper.Count);
        ScrollCard.SetScrollUpdate(cardHelper, () => Show(true));
    }
}
