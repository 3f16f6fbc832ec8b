using Brannock.AdvScroll;
using Engine;

namespace Game.PresentBox;

/// <summary>A row of the presents that wait.</summary>
public sealed class PresentBoxRewardScrollElement : AdvScrollElement
{
    [Fill] private PresentBoxRewardUpdater Updater;

    protected override void OnStarted() => Updater.OnClickEvent += GetComponentAbove<PresentBoxScrollView>()!.Click;
}
