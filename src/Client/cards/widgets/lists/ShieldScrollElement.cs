/*
 * Passes the taps of its cells' binders to the row's handler, subscribing once when the row is
 * created.
 */
using Engine;

namespace Game.CardScroller;

public class ShieldScrollElement : CellRow<ScrollShieldResponse>
{
    [Fill]
    private UIScrollShield cellTemplate;

    protected override void OnCreated()
    {
        foreach (var cell in MakeCells(cellTemplate))
            cell.ScrollUpdater.OnClickEvent += Updater_OnClickEvent;
    }
}
