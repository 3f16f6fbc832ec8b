using Brannock.AdvScroll;
using Game.CardScroller;

namespace Game.DeckEdit;

/// <summary>Shows a card of the picker. One that cannot go into the deck takes no taps, though it can still be held.</summary>
public sealed class SelectCardUpdater : ScrollCardUpdater
{
    private PickerMarks Marks => field ??= GetComponent<PickerMarks>()!;

    public override void Show(bool value)
    {
        Marks.Show(value);
        base.Show(value);
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        base.onUpdate(index, scrollData);
        Hide(true);
        if (card is null)
            return;

        // The cell can be tapped before its art has come, so the rules don't wait for that.
        var cardHelper = new SelectCardHelper(card);
        ScrollCard.SetClickEnable(!cardHelper.IsMask);
        Marks.Bind(cardHelper);
        ScrollCard.SetScrollUpdate(cardHelper, () => Show(true));
    }
}
