/*
 * Binds an index of a list to one reused card button. Setup wires the click and the grey state,
 * later updates swap the record, and both end in onUpdate, which loads art only when the MasterId
 * changes.
 */
using Brannock.AdvScroll;
using Engine;
using Game.Cards;

/// <summary>Shows a record of a <see cref="CardScrollData"/> on a card button.</summary>
public sealed class CardItemUpdater : AdvScrollUpdaterBase
{
    private const float FadeSeconds = 0.05f;

    [Fill]
    private UICardBase currentCard;

    public UICardBase Card => currentCard;

    public UICardData? Data => currentCard.Data;

    protected override void onSetup(int index, AdvScrollData scrollData)
    {
        var list = (CardScrollData)scrollData;
        // Set before onUpdate, because LoadCard reads the grey state as it starts.
        Card.IsGrayscale = list.IsGrayscale;
        Card.SetClickCallback(() => list.ItemClickCallback?.Invoke(Card), true);
        onUpdate(index, scrollData);
    }

    protected override void internalUpdate(int index, AdvScrollData scrollData)
    {
        Card.Index = index;
        if (index < 0 || index >= scrollData.Count)
        {
            // Forgetting the record makes the same card load afresh when the cell comes back into
            // range.
            Card.ClearCardData();
            Card.AllHide();
            return;
        }

        // Comes before onUpdate, which hides the art again only if the record differs.
        Card.AllShow(false, FadeSeconds);
        onUpdate(index, scrollData);
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var record = scrollData.GetData<UICardData>(index);
        if (record is not null && record.MasterId == Data?.MasterId)
            return;
        Card.CardHide();
        Card.SetCardData(record);
        if (record is not null)
            Card.LoadCard(() => Card.CardShow(true, FadeSeconds));
    }
}
