using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>A frame around a row of tiles, with the range that it takes to reach the row.</summary>
public sealed class RangeBox : UIBase
{
    [Fill]
    private Quad3D RangeNumSprite;

    public void Setup(int range)
    {
        RangeNumSprite.Sprite = BattleUI.Instance!.RangeBoxSpriteList[range - 1];
        Show(true);
    }
}
