using Server.Battle.Rules;
using Server.Cards;

namespace Server.Tutorials;

/// <summary>Where the game has its controls and tiles, as the values of steps that point at them. The journeys tap where these point.</summary>
internal static class Arrows
{
    private const int BottomCenter = 6;
    private const int FromRight = -90;
    private const int InHand = 1;
    private const int OverControls = 5;

    private const int CardsInRow = 9;
    private const float MenuLeft = -310;
    private const float ActionWidth = 112;
    private const float OwnSkillWidth = 148;
    private const float MenuGap = 6;

    public static (InstructionType, float[]) Confirm => OnScreen(264, 288, 176, 92);

    /// <summary>Its arrow lies over the next element, which is not wanted then. Above stands what to do, and below the player's name and life.</summary>
    public static (InstructionType, float[]) Raise(Element element) => OnScreen(-214 + 178 * (int)element, 134, 72, 56, angle: FromRight);

    public static (InstructionType, float[]) Card(int index) => OnScreen(-308 + 77 * (index % CardsInRow), 290 - 112 * (index / CardsInRow), 74, 104, InHand);

    /// <summary>Each of the basic actions has a place of its own in the menu, whatever a unit lacks; behind them stands its own skill.</summary>
    public static (InstructionType, float[]) Action(int skill, BasicSkills basics)
    {
        var place = skill == basics.Attack.Id ? 0
            : skill == basics.Rest.Id ? 1
            : skill == basics.Move.Id ? 2
            : skill == basics.ShieldBreak.Id || skill == basics.LeaderBreak.Id ? 3
            : 4;
        var width = place == 4 ? OwnSkillWidth : ActionWidth;
        return OnScreen(MenuLeft + place * (ActionWidth + MenuGap) + width / 2, 136, width, 88);
    }

    public static (InstructionType, float[]) Tile(int tile, bool isOther, InstructionType look = InstructionType.ArrowInField)
    {
        var depth = 0.7f + 1.16f * Tiles.RowOf(tile);
        return (look, [1.96f * ((tile - 1) % Tiles.Width - 1), 0, 0.81f + (isOther ? depth : -depth), 212, 104, 0, BottomCenter, OverControls]);
    }

    private static (InstructionType, float[]) OnScreen(float x, float y, float width, float height, int parent = OverControls, int angle = 0) =>
        (InstructionType.ArrowOnScreen, [x, y, 0, width, height, angle, BottomCenter, parent]);
}
