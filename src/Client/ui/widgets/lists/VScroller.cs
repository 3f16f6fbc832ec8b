using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>A list that is a part of something larger which scrolls: its elements stand in its own rectangle.</summary>
public class VScroller : AdvScrollerBase
{
    /// <summary>For derived lists that make their elements themselves.</summary>
    [Fill]
    protected AdvScrollBase? ElementTemplate;

    /// <inheritdoc cref="ElementTemplate"/>
    [Fill]
    protected int ElementNum;

    /// <summary>Whether drags across its own way go to the list around.</summary>
    [Fill]
    public bool Nest { get; set; }

    protected override Transform ScrollContent => Transform;

    public override void OnInit(AdvScrollData? scrollData, Action? callback = null)
    {
        if (!Initialized)
            settings = new ScrollerBase.BaseSettings { EnableNest = Nest };
        base.OnInit(scrollData, callback);
    }
}
