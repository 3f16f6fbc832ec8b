/*
 * Turns a step that the server has sent into the reply a game would give. The answer code comes
 * from a fixed table, and the choice comes from the view's own advice, written with the keys that
 * the current action expects.
 */
using System.Text.Json.Nodes;
using Server.Battle;
using Server.Battle.Wire;

namespace Server.Tests;

/// <summary>What a game answers to the steps of a battle.</summary>
internal static class Moves
{
    /// <summary>
    /// Keyed by the code of the step: 1003 is answered with 5. A code without an entry throws, so
    /// an unexpected step fails the test at once.
    /// </summary>
    private static readonly Dictionary<int, int> answerCodes = new()
    {
        [1001] = 3, [1003] = 5, [1004] = 7, [1005] = 8, [1006] = 6, [1007] = 9, [1012] = 11, [1013] = 12, [1014] = 19, [1015] = 15, [1016] = 16, [1027] = 13,
    };

    public static int AnswerTo(int stepCode) => answerCodes[stepCode];

    /// <summary>The keys with the greedy computer's choice; none for a step that asks for none.</summary>
    public static object? Choose(BattleView view, JsonNode step) => view.Advise() is { } choice ? Write(view, choice, step) : null;

    /// <summary>
    /// Placing sends the levels to be reached, not the points spent: level 2 with 1 point chosen is
    /// written as 3.
    /// </summary>
    private static object Write(BattleView view, ChoiceView choice, JsonNode step) => view.ActionCode switch
    {
        ActionCode.SelectAction => new { action_select = new { skill_id = choice.SkillId } },
        ActionCode.TargetSkill => new { skill_target = new[] { new { user_id = (int)step["skill"]!["target"]!["list"]![0]!["user_id"]!, field_position = choice.Tile } } },
        _ => new
        {
            element_levels = view.Own.Elements.Index().ToDictionary(level => level.Index, level => level.Item + choice.Points[level.Index]),
            set_card_index = choice.CardIndex,
            summon_field_position = choice.Tile,
            revival_cards = choice.RevivedTiles.Zip(choice.RevivalCopies, (tile, copy) =>
                new { card_index = view.Own.Units.First(unit => unit.Tile == tile).CardIndex, send_cemetery_index = copy }),
        },
    };
}
