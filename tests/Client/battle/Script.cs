/*
 * Builds the messages that a ScriptedBattle plays in order. Each carries its action code, its step
 * and, where needed, a payload whose property names are the keys on the wire. Answer holds the
 * code of the reply the battle waits for; a last message without one ends the battle as soon as it
 * is reached.
 */
using Server.Battle;

namespace Client.Tests;

/// <summary>Writes the messages of scripted battles.</summary>
internal static class Script
{
    public const int Own = 1;
    public const int Other = -1;

    public const int Attack = 1;
    public const int Rest = 2;

    /// <summary>Starts a battle in the middle of a turn: it asks for nothing.</summary>
    public static BattleMessage Join => new(1001, "PlacingStep");

    /// <summary>
    /// Has the code and step of Join, but waits for the player's placing.
    /// </summary>
    public static BattleMessage Placing => new(1001, "PlacingStep") { NextPhase = "PlacingPhase", Answer = 3 };

    /// <summary>Takes some seconds, and changes nothing.</summary>
    public static BattleMessage Dialogue => new(1015, "DialogueStep", new { dialogue = new { dialogue_id = 0 } }) { Answer = 15 };

    public static object Owner(int card, int sp = 6) => new { user_id = Own, type = 0, card_index = card, skill_id = Attack, sp };

    /// <summary>
    /// Without any skills the list of choices is empty, but an answer is still awaited.
    /// </summary>
    public static BattleMessage Action(int card, params int[] skills) =>
        new(1027, "SelectActionStep", new { action_select = new { user_id = Own, card_index = card, selectable = skills.Select(id => new { skill_id = id }) } }) { Answer = 13 };

    /// <summary>
    /// The tiles offered are on the computer's side, and limit goes out unchecked against their
    /// number.
    /// </summary>
    public static BattleMessage Aim(int card, int limit, params int[] tiles) => new(1012, "TargetSkillStep", new
    {
        skill = new { owner = Owner(card), is_first_effect = true, target = new { limit, list = tiles.Select(tile => new { user_id = Other, field_position = tile }) } },
    })
    { Answer = 11 };

    /// <summary>
    /// The look follows from the type: 2 gives effect 130 with genre 1, 3 gives effect 100 with
    /// genre 0.
    /// </summary>
    public static BattleMessage Effect(object owner, int type, params object[] results) => new(1013, "InvokeSkillStep", new
    {
        // Every other one plays over the whole field.
        skill_invoke = new { owner, invoke = new { effect_type = type, effect_id = type % 2 == 0 ? 130 : 100, effect_genre = (type + 1) % 2, results } },
    })
    { Answer = 12 };

    public static BattleMessage EndCheck(params int[] fallenTiles) =>
        new(1016, "SkillEndCheckStep", new { units = fallenTiles.Select(tile => new { user_id = Other, field_position = tile, is_close = true }) }) { Answer = 16 };

    /// <summary>
    /// Results are keyed by player, so naming one player twice throws.
    /// </summary>
    public static BattleMessage Open(params (int Player, int Card, BattingType Type)[] cards) => new(1005, "InvokeCardOpenStep", new
    {
        card_open_result = cards.ToDictionary(
            one => one.Player, one => new { type = (int)one.Type, card_index = one.Card, card_condition = one.Type == BattingType.None ? 2 : 4 }),
    })
    { NextPhase = "ProcessCardOpenPhase", Answer = 8 };

    public static BattleMessage Vanish(int player, int card) =>
        new(1007, "VanishMagicCardStep", new { vanish_cards = new[] { new { user_id = player, user_card_index = card } } }) { NextPhase = "ProcessCardOpenPhase", Answer = 9 };
}
