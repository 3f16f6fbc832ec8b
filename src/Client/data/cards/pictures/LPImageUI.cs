using Engine;

namespace Game.Cards;

/// <summary>A shield's life on a canvas.</summary>
public class LPImageUI : LPImageBase
{
    [Fill]
    private Picture? lpImage;

    protected override ISpriteView? Gauge => lpImage;

    /// <summary>A picture on a canvas needs no material to look as it is.</summary>
    public override Material? GetLPMaterial(bool grayscale) => grayscale ? base.GetLPMaterial(true) : null;
}
