using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>A unit in the placing slot: a flat picture of its card, and nothing that belongs to a tile.</summary>
public sealed class UnitUI : Unit
{
    [Fill]
    private CardImageUI CardImageUI;

    protected override CardImageBase Face => CardImageUI;

    public override void Initialize(ICard card) => Bind(card);
}
