/*
 * Finds the acting unit and its selectable skills in OnBegin and keeps them in fields for OpenMenu
 * and Answer. For the player's own unit the menu opens with a countdown: a choice ends the step
 * with an event, while a time-out only moves on to the next work. Answer sends the chosen skill,
 * or picks one itself when there is no event. If the message offers nothing, the fields keep their
 * empty defaults, and Answer tells that case by the empty array.
 */
using Engine;
using Game.Events;
using Game.Instruction;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>It is a unit's turn. The player chooses what one of their own does; the opponent's is only acknowledged.</summary>
public sealed class SelectActionStep(BattleEventData data) : BattleStepBase(data)
{
    /// <summary>What is chosen when the time is over, the most harmless first.</summary>
    private static readonly SkillIndexName[] automaticChoices =
        [SkillIndexName.Rest, SkillIndexName.Move, SkillIndexName.ShieldBreak, SkillIndexName.LeaderBreak, SkillIndexName.Attack];

    private ActionSKillSelectableData[] selectable = [];
    private IUnit? owner;
    /// <summary>
    /// Those of the offered skills that the owner was found to have; empty if the unit is not on
    /// the field.
    /// </summary>
    private Skill[] skills = [];
    private bool isSelf;

    protected override WaitState WaitsFor => WaitState.WaitOperation;

    private int[] ActionSkillIds => Array.ConvertAll(selectable, entry => entry.SkillId);

    protected override void OnBegin()
    {
        foreach (var area in Battle.BattleArea.PlayerAreaList)
            area.ShieldBoardController.EndBreaks();
        if (getData<SelectUnitActionReceiveData>().ActionSelect is not { Selectable: [_, ..] } action)
            return;
        selectable = action.Selectable;
        isSelf = Battle.Players.IsSelf(action.UserId);
        owner = getArea(action.UserId)?.GetSquareByCardIndex(action.CardIndex)?.Unit;
        skills = owner?.GetSkillsById(ActionSkillIds) ?? [];
        owner?.ChangeActionState(UnitActionState.ActionSKill);
        // Comes after the fields are filled, since Answer reads them for a watcher as well.
        if (Battle.Watching.IsWatching)
            return;
        registerWork(Hud.PlayActionPhaseDisplay);
        // If the unit is the player's own but none of its skills were found, no menu opens and the
        // choice falls to ChooseAutomatically.
        if (!isSelf)
            registerWork(AtOnce(() => Battle.WaitStatus!.SetStatus(WaitState.WaitOperation)));
        else if (skills.Length > 0)
            registerWork(OpenMenu);
    }

    protected override void CloseInput()
    {
        Battle.StopCountDownPlayTime();
        Battle.ChangeFlowState(BattleFlowState.None);
        Hud.HideActionMenu();
        Hud.RangeBoxController.Hide();
        Hud.ActionSkillButton.Disable();
        Hud.OperationEffect.Hide(true);
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        if (selectable.Length == 0)
            RequestBuilder.Battle?.InvokeSkillComplete(SendActionCode);
        else if (isSelf)
            RequestBuilder.Battle?.SelectActionStepComplete(SendActionCode, stepEvent?.ConvertTo<SelectActionSkillEvent>()?.Skill.Id ?? ChooseAutomatically());
        else
            RequestBuilder.Battle?.SimpleMessage(SendActionCode, true, true);
    }

    /// <summary>A choice in the menu ends the step; the next work is for a time-out.</summary>
    private void OpenMenu(Action next)
    {
        ReachCheckPoint(InstructionPointType.BattleCheckPointActionSkillSelect);
        // The owner cannot be null here: the menu is registered only when skills is not empty, and
        // skills come from the owner.
        Hud.ShowActionMenu(owner!, End, selectable);
        Battle.ChangeFlowState(BattleFlowState.ActionActionSkill);
        Hud.ActionSkillButton.Enable();
        Hud.OperationEffect.Play(BattleFlowState.ActionActionSkill);
        Battle.StartCountDownPlayTime(getData<SelectUnitActionReceiveData>().ServerTimestamp, BattleSettings.Instance!.LimitSecSkillSelect, next);
    }

    private int ChooseAutomatically()
    {
        // The slots form the outer loop, so their order decides, not that of the skills. With
        // Attack and Move on offer, Move is taken.
        if (automaticChoices.SelectMany(slot => skills.Where(skill => skill.IndexName == slot)).FirstOrDefault() is { } basic)
            return basic.Id;
        Log.Error("[SelectActionStep] 自動的にスキルが選択されましたが、選択が可能なスキルがありませんでした。");
        // The first offered id exists, because Answer comes here only when selectable is not
        // empty.
        return ActionSkillIds[0];
    }
}
