/*
 * Finds the gauge sprite for a shield's remaining and full life, with DefaultSprite for the rest.
 */
using Engine;

namespace Game.Cards;

/// <summary>The gauges of a shield's life, for shields of one to three.</summary>
public class LPSpriteContainer : Component
{
    [Fill]
    public Sprite? DefaultSprite;

    [Fill]
    public Sprite? LP1;

    [Fill]
    public Sprite? LP1Break;

    [Fill]
    public Sprite? LP2;

    [Fill]
    public Sprite? LP2Break1;

    [Fill]
    public Sprite? LP2Break2;

    [Fill]
    public Sprite? LP3;

    [Fill]
    public Sprite? LP3Break1;

    [Fill]
    public Sprite? LP3Break2;

    [Fill]
    public Sprite? LP3Break3;

    /// <summary>
    /// The pair is matched with maxLP first, the reverse of the parameters: lp 1 of maxLP 3 is (3,
    /// 1) and gives LP3Break2. Unlisted pairs, such as 4 of 3, give DefaultSprite.
    /// </summary>
    public Sprite? GetLPSprite(int lp, int maxLP) => (maxLP, lp) switch
    {
        (1, 1) => LP1,
        (1, 0) => LP1Break,
        (2, 2) => LP2,
        (2, 1) => LP2Break1,
        (2, 0) => LP2Break2,
        (3, 3) => LP3,
        (3, 2) => LP3Break1,
        (3, 1) => LP3Break2,
        (3, 0) => LP3Break3,
        _ => null,
    } ?? DefaultSprite;
}
