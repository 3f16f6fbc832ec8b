/*
 * Draws a waiting present through PresentBoxUpdater.Show and sends a tap on its button by way of
 * PresentBoxRewardScrollElement to the scroll view.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

namespace Game.PresentBox;

/// <summary>Shows a present that waits, with the button that receives it.</summary>
public sealed class PresentBoxRewardUpdater : PresentBoxUpdater
{
    [Fill] private ButtonBase ReceiveButton;

    public event Action<PresentRewardItem>? OnClickEvent;

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var present = scrollData.GetData<PresentRewardItem>(index)!;
        Show(present, "Presentbox/present_12", present.ExpireTime);
        // Set on each update, since a recycled row must hand over the present it shows now.
        ReceiveButton.SetClickCallback(() => OnClickEvent?.Invoke(present), true);
    }
}
