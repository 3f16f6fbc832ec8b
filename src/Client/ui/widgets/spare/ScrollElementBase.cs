using System.Numerics;
using Brannock.UI;

namespace Brannock.AdvScroll;

/// <summary>A row whose updaters are set up before they show their first items.</summary>
public class ScrollElementBase : AdvScrollBase
{
    public override void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        Begin(elementIndex, dataIndex, scrollData, pos);
        onSetup(scrollOption, dataIndex, scrollData);
        onUpdate(scrollOption, dataIndex, scrollData);
    }
}
