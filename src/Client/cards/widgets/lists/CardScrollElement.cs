/*
 * Makes its cells on creation and sends each tap on them through the row's own OnClickEvent.
 */
using Engine;

namespace Game.CardScroller;

public class CardScrollElement : CellRow<ScrollCardResponse>
{
    [Fill]
    private UIScrollCard cellTemplate;

    /// <summary>
    /// Empty until OnCreated, so switching the numbers earlier reaches no cell.
    /// </summary>
    private List<UIScrollCard> uiCards = [];

    /// <summary>Shows or hides the numbers on all cells.</summary>
    public void OnUpdateParamsDisplay(bool value) => uiCards.ForEach(cell => cell.ShowCardParams(value));

    protected override void OnCreated()
    {
        uiCards = MakeCells(cellTemplate);
        foreach (var cell in uiCards)
            cell.ScrollUpdater.OnClickEvent += Updater_OnClickEvent;
    }
}
