/*
 * Announces a skill the server has named and, when the player must pick its targets, gathers that
 * pick and sends it back. OnBegin reads the message and registers works: a display, a mark on the
 * owner, a cut-in and, if needed, the choice. Each work gets a next callback to call when it is
 * done. CommitChoice turns the selection into sendSelectCardList, which Answer sends, while
 * CloseInput clears away what OpenChoice put up. The owner and isChoosing set in OnBegin steer
 * these later methods.
 */
using Engine;
using Game.Events;
using Game.Instruction;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>Announces a skill, and lets the player choose its targets where it is theirs and has any.</summary>
public sealed class SkillTargetStep(BattleEventData data) : BattleStepBase(data)
{
    private const float OwnerMarkSeconds = 1;

    /// <summary>
    /// Filled by CommitChoice and read by Answer. It stays empty when the skill is the player's own
    /// but nothing was chosen, for example while watching.
    /// </summary>
    private readonly List<CardSelectData> sendSelectCardList = [];

    /// <summary>Null where the message names no skill.</summary>
    private SkillOwner? owner;

    /// <summary>
    /// Also decides whether the cut-in stays open and whether CloseInput has anything to undo, so
    /// it must be set before the works run.
    /// </summary>
    private bool isChoosing;

    protected override WaitState WaitsFor => WaitState.WaitOperation;

    private static TileSelectController Selection => Hud.TileSelectController;

    private static BattleButton ConfirmButton => Hud.BattleButton.TargetSet;

    protected override void OnBegin()
    {
        Log.Info("TargetSkillStep");
        var message = getData<SkillTargetReceiveData>().SkillTargetInfo ?? new SkillTargetData();
        // Multiple-play records are shared through BattleManager and are cleared at the first
        // effect, so later effects of the same skill keep them.
        if (message.IsFirstEffect)
        {
            BattleManager.SharedData!.VoiceMultiplePlay.Clear();
            BattleManager.SharedData.SkillMultiplePlay.Clear();
        }

        // Leaves owner null and registers no work; Answer then reports completion instead of
        // targets.
        if (message.Owner is not { SkillId: not null })
            return;
        owner = new SkillOwner(message.Owner);
        var options = FindTiles(message.Target);
        isChoosing = options.Length > 0 && owner.IsSelf && !Battle.Watching.IsWatching;
        // The owner's unit changes state for an opponent's skill too, as this depends on there
        // being tiles and not on who chooses.
        if (options.Length > 0)
            owner.Tile?.Unit?.ChangeActionState(UnitActionState.TargetSkill);

        if (owner is { IsShield: false, Skill.Type: SkillType.Action or SkillType.Start or SkillType.Auto })
            registerWork(Hud.PlayActionPhaseDisplay);
        // A shield is marked at the first effect alone, since its mark is its breaking; other
        // owners are marked for each message.
        if (!owner.IsShield || message.IsFirstEffect)
            registerWork(next => MarkOwner(owner, next));
        if (options.Length > 0 || message.IsFirstEffect)
            registerWork(next => PlayCutin(owner, next));
        // The count is capped by the tiles found: a limit of 3 with 2 tiles asks for 2. Target
        // cannot be null here, because options come from it.
        if (isChoosing)
            registerWork(next => OpenChoice(options, Math.Min(message.Target!.Limit, options.Length), next), AtOnce(CommitChoice));
    }

    protected override void CloseInput()
    {
        // Without a choice none of these controls was set up by this step, so they are left alone.
        if (!isChoosing)
            return;
        Battle.StopCountDownPlayTime();
        Selection.Setup(TileSelectType.None, 0, 0, true);
        ConfirmButton.Hide(true);
        Hud.OperationEffect.Hide(true);
        selfArea.CloseCutin();
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        // Own skills send the list even when it is empty; an opponent's skill sends null in its
        // place.
        if (owner is null)
            RequestBuilder.Battle?.InvokeSkillComplete(SendActionCode);
        else
            RequestBuilder.Battle?.SendSkillTarget(SendActionCode, owner.IsSelf ? sendSelectCardList : null);
    }

    private static void MarkOwner(SkillOwner owner, Action next)
    {
        // The board's start effect gets next as its callback, so the step waits for it; the other
        // marks are started and next is called at once.
        if (owner.ShieldBoard is { } board)
        {
            board.Dead(null);
            board.PlayStartEffect(next, owner.Area!.ShieldBoardController.UpdateCurrentShiled);
            return;
        }

        if (owner.IsPlacingArea)
            owner.Area!.PlacingArea.ActiveOpenSkillEffect();
        else
            owner.Tile?.TargetBox.PlayEffectTimer(null, OwnerMarkSeconds);
        next();
    }

    /// <summary>
    /// Targets whose player or square is not found are dropped, and two targets on one tile count
    /// once. A target without a position is looked up as square 0.
    /// </summary>
    private SquareTile[] FindTiles(SkillTargetData.TargetSelectData? choice) =>
        [.. (choice?.PossibleTargets ?? []).Select(target => getArea(target.UserId)?.GetSquare(target.FieldPosition ?? 0)).OfType<SquareTile>().Distinct()];

    /// <summary>While the player chooses, the cut-in stays to tell what the skill does.</summary>
    private void PlayCutin(SkillOwner owner, Action next)
    {
        switch (owner)
        {
            case { Area: { } area, Skill: { } skill, Unit: { } unit }:
                area.PlaySkillCutin(unit.Card, skill, area.SkillCutinParentButtom, owner.IsSelf, isChoosing, next);
                break;
            case { Area: { } area, Skill: { } skill, ShieldBoard: { } board }:
                area.PlaySkillCutin(board.Card, skill, area.SkillCutinParentButtom, owner.IsSelf, isChoosing, next);
                break;
            default:
                // Reached when area, skill or both kinds of card are missing; next is still
                // called, so the step does not hang.
                Log.Error(owner is { Unit: null, ShieldBoard: null } ? "Unitが見つかりませんでした" : "Skillが見つかりませんでした");
                next();
                break;
        }
    }

    private void OpenChoice(SquareTile[] options, int count, Action next)
    {
        // A limit of 0 gives a count of 0, and the step goes on without opening anything.
        if (count < 1)
        {
            next();
            return;
        }

        ReachCheckPoint(InstructionPointType.BattleCheckPointTargetSKillSelect);
        Battle.ChangeFlowState(BattleFlowState.CommonSkillUnit);
        Hud.OperationEffect.Play(BattleFlowState.CommonSkillUnit);
        // Setup comes before the tiles are registered. The count is passed twice, so 2 selectable
        // tiles with a limit of 2 give Setup 2 and 2.
        Selection.Setup(TileSelectType.SkillTarget, count, count, true);
        foreach (var tile in options)
            Selection.RegisterActiveTile(tile.PlayerId, tile);
        Selection.SelectEventListener((_, _) => OnSelectionChanged());
        ShowButton(ConfirmButton, next);
        ConfirmButton.Disable();
        // The same next is handed to the button and to the countdown, so either can end the
        // choice.
        Battle.StartCountDownPlayTime(getData<SkillTargetReceiveData>().ServerTimestamp, BattleSettings.Instance!.LimitSecUnitSelect, next);
    }

    private void OnSelectionChanged()
    {
        if (!Selection.IsSelected)
        {
            ConfirmButton.Disable();
            return;
        }

        ConfirmButton.Enable();
        selfArea.CloseCutin();
    }

    /// <summary>What the player has had no time to choose is chosen at random.</summary>
    private void CommitChoice()
    {
        // The random fill must come before the commit, which reads the selection.
        Selection.AutoRandomSelect();
        foreach (var tile in Selection.CommitUnitSelect() ?? [])
            sendSelectCardList.Add(new CardSelectData(tile.PlayerId, tile.Index, tile.Unit?.Index));
    }
}
