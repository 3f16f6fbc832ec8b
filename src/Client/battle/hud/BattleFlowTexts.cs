/*
 * Turns the state of the battle's flow into a localized line for the HUD. TermOf picks the term
 * and Of looks it up, so a state without a term skips the lookup and gives null.
 */
using Engine;

namespace Game.Battle;

/// <summary>What the player is told about each part of a turn.</summary>
internal static class BattleFlowTexts
{
    /// <summary>Null for a state that has no words.</summary>
    public static string? Of(BattleFlowState state) => TermOf(state) is { } term ? Localization.Get(term) : null;

    /// <summary>
    /// A new state has no words until it gets an arm here, and callers must cope with the null.
    /// Terms have to match the localization entries exactly: SetSummon, for example, is looked up
    /// as Battle/Battle_flow_set_summon.
    /// </summary>
    private static string? TermOf(BattleFlowState state) => state switch
    {
        BattleFlowState.SetSummon => "Battle/Battle_flow_set_summon",
        BattleFlowState.SetRevive => "Battle/Battle_flow_set_revive",
        BattleFlowState.SetCard => "Battle/Battle_flow_set_card",
        BattleFlowState.ReviveRaise => "Battle/Battle_flow_revive_raise",
        BattleFlowState.ReviveRevive => "Battle/Battle_flow_revive_revive",
        BattleFlowState.ReviveRankup => "Battle/Battle_flow_revive_rankup",
        BattleFlowState.OpenOpen => "Battle/Battle_flow_open_open",
        BattleFlowState.OpenSkill => "Battle/Battle_flow_open_skill",
        BattleFlowState.OpenRemove => "Battle/Battle_flow_open_remove",
        BattleFlowState.ActionStart => "Battle/Battle_flow_action_start",
        BattleFlowState.ActionAuto => "Battle/Battle_flow_action_auto",
        BattleFlowState.ActionActionSkill => "Battle/Battle_flow_action_actionskill",
        BattleFlowState.End => "Battle/Battle_flow_end",
        BattleFlowState.CommonSkillUnit => "Battle/Battle_flow_common_skillunit",
        _ => null,
    };
}
