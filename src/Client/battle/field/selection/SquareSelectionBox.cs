using Engine;

namespace Game.Battle;

/// <summary>Offers one of the own tiles for a summon.</summary>
public sealed class SquareSelectionBox : TileBox
{
    [Fill]
    public int Index { get; private set; }

    protected override float GrowSeconds => 0.1f;
}
