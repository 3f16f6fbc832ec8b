using Engine;

namespace Game.UI;

/// <param name="hit">What the player holds.</param>
/// <param name="hits">All that lies under the finger on canvases, topmost first.</param>
public sealed class LongTapResult(PointerHit hit, List<PointerHit> hits)
{
    public PointerHit Hit { get; } = hit;

    public List<PointerHit> Hits { get; } = hits;
}
