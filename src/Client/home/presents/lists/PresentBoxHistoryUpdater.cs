/*
 * Draws a history row by handing the present, its received time and the fitting text key to
 * PresentBoxUpdater.Show.
 */
using Brannock.AdvScroll;

namespace Game.PresentBox;

/// <summary>Shows a present that was received.</summary>
public sealed class PresentBoxHistoryUpdater : PresentBoxUpdater
{
    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var present = scrollData.GetData<PresentHistoryItem>(index)!;
        Show(present, "Presentbox/present_1", present.ReceivedTime);
    }
}
