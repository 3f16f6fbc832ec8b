/*
 * Draws a rank as two pictures. The grade picks the icon and also the set of number sprites in
 * which the level is then looked up.
 */
using Engine;

namespace Brannock.UI;

/// <summary>The sign of a player's rank: its grade, and the step within it as a number.</summary>
public sealed class RankEmblem : UIBase
{
    [Fill]
    private Picture iconImage;

    [Fill]
    private Picture levelNumberImage;

    /// <summary>One for each grade.</summary>
    [Fill]
    private List<Sprite> iconSprites = [];

    [Fill]
    private List<Sprite> bronzeNumberSprites = [];

    [Fill]
    private List<Sprite> silverNumberSprites = [];

    [Fill]
    private List<Sprite> goldNumberSprites = [];

    [Fill]
    private List<Sprite> platinumNumberSprites = [];

    [Fill]
    private List<Sprite> diamondNumberSprites = [];

    /// <summary>Shows a rank without its gauges.</summary>
    public void Setup(int rankGrade, int rankLevel) => Setup((RankGrade)rankGrade, rankLevel);

    /// <inheritdoc cref="Setup(int, int)"/>
    public void Setup(RankGrade rankGrade, int rankLevel)
    {
        // Grade values count from 1 and the list from 0: value 1 takes the first sprite, and a
        // value without an entry gives null instead of throwing.
        iconImage.Sprite = iconSprites.ElementAtOrDefault((int)rankGrade - 1);
        iconImage.SetNativeSize();
        levelNumberImage.Sprite = NumberSprite(rankGrade, rankLevel);
        levelNumberImage.SetNativeSize();
    }

    private Sprite? NumberSprite(RankGrade grade, int level)
    {
        var sprites = grade switch
        {
            RankGrade.BRONZE => bronzeNumberSprites,
            RankGrade.SILVER => silverNumberSprites,
            RankGrade.GOLD => goldNumberSprites,
            RankGrade.PLATINUM => platinumNumberSprites,
            RankGrade.DIAMOND => diamondNumberSprites,
            _ => [],
        };
        // Keeps the level within the sprites: with five of them, level 0 takes index 0 and level 9
        // index 4. The inner Max is for an empty list, where Clamp would throw on an upper bound
        // of 0; the lookup then gives null.
        return sprites.ElementAtOrDefault(Math.Clamp(level, 1, Math.Max(1, sprites.Count)) - 1);
    }
}
