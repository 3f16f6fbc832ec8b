/*
 * Passes a scroll element's setup on to its row updater, which wires the row's buttons before the
 * base class does its own setup.
 */
using System.Numerics;
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

namespace Game.Social.Follow;

public sealed class FollowScrollElement : AdvScrollElement
{
    [Fill]
    private FollowUserUpdater Updater;

    public override void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        Updater.OnSetup(scrollData);
        base.OnSetup(scrollOption, elementIndex, dataIndex, scrollData, pos);
    }
}
