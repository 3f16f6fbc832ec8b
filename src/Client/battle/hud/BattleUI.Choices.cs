/*
 * Handles the player's taps on card windows, the action menu and tiles. TapTile reads the kind of
 * selection in progress and the tile's state, then selects, cancels, reserves a revival or toggles
 * the action menu. Reserving a revival takes its SP at once, and cancelling gives it back. The
 * tile selection itself lives in TileSelectController, which steps of the battle set up
 * beforehand.
 */
using Engine;
using Game.Instruction;
using Requests;

namespace Game.Battle;

// What the player chooses with: the card windows, the menu of actions and the tiles.
public sealed partial class BattleUI
{
    /// <summary>
    /// The side whose windows were shown last. It is not reset on hiding, so it does not tell
    /// whether a window is open.
    /// </summary>
    private SlideWindowController? currentWindows;

    private static bool IsChoosingAction => Battle.CurrentFlowState.Value == BattleFlowState.ActionActionSkill;

    public void ShowDeckWindow() => ShowCardWindow(CardWindowButtonType.Deck, player.PlayerBattleId);

    public void ShowCardWindow(CardWindowButtonType type, int playerId)
    {
        // In the tutorial the request is dropped while this condition holds.
        if (InstructionManager.Instance is { IsTutorial: true } && InstructionManager.IsTutorialUICondition(InstructionType.BattleUICloseSlideWindow))
            return;
        var windows = (playerId == player.PlayerBattleId ? SelfPanel : OpponentPanel).SlideWindows;
        // Opening the other side's windows hides the ones shown before; on the same side they stay
        // and just change type.
        if (currentWindows != windows)
            currentWindows?.HideWindow();
        currentWindows = windows;
        windows.DeckButton.ActiveEffect();
        windows.ShowWindow(type);
    }

    public void HideCardWindow()
    {
        currentWindows?.DeckButton.InactiveEffect();
        SelfPanel.SlideWindows.HideWindow();
        OpponentPanel.SlideWindows.HideWindow();
    }

    public void ShowActionMenu(IUnit unit, BattleEventCallback<SelectActionSkillEvent> callback, ActionSKillSelectableData[] selectSkills) =>
        actionSelect.Setup(unit, callback, selectSkills);

    public void HideActionMenu() => actionSelect.Hide(true);

    /// <summary>Puts the menu of actions away, or brings it back, while its choice is open.</summary>
    public void ToggleActionSelect()
    {
        if (!actionSelect.HasChoice)
            return;
        Stage.Current.Service<PointerSystem>().Settle();
        // Read before the menu changes, because the button's sprite below depends on what was
        // done.
        var closes = actionSelect.IsOpen;
        if (closes)
            actionSelect.PutAway();
        else
            actionSelect.Show(true);
        ActionSkillButton.SetInOutSprite(closes);
    }

    /// <summary>Does what a tap on a tile means at the moment; true when the tap deserves its sound.</summary>
    public bool TapTile(SquareTile tile)
    {
        switch (TileSelectController.SelectType, tile.SelectState.Value)
        {
            case (TileSelectType.SkillTarget, TileSelectState.Actived):
                TileSelectController.SelectTile(tile, null);
                return true;
            case (TileSelectType.SkillTarget, TileSelectState.Selected):
                TileSelectController.CancelTile(tile, null);
                return true;
            // The tap's sound depends on the outcome, so the result of the reservation is passed
            // on.
            case (TileSelectType.Revive, TileSelectState.Actived):
                return ReserveRevival(tile);
            case (TileSelectType.Revive, TileSelectState.Selected):
                CancelRevival(tile);
                return false;
            // Applies with no tile selection running, and not while an instruction runs; without
            // an InstructionManager it counts as not running.
            case (TileSelectType.None, _) when IsChoosingAction && tile.Unit is { ActionState.Value: UnitActionState.ActionSKill } && InstructionManager.Instance is not { IsRun: true }:
                ToggleActionSelect();
                return false;
            default:
                return false;
        }
    }

    private bool ReserveRevival(SquareTile tile)
    {
        if (tile.Unit is not { } unit)
        {
            Log.Error("[TapTile] ユニットが存在しません");
            return false;
        }

        if (!TileSelectController.CanSelect(tile))
            return false;
        // A unit the player cannot revive still earns the tap its sound, but nothing is paid or
        // selected.
        if (!player.CanRevivalCard(unit))
            return true;
        Battle.BattleArea.MyArea.PlayReserveRevivalSpEffect(unit, false);
        // SP is taken at reservation, so the next tile is judged by what is left: with 5 SP, a
        // unit costing 3 leaves 2.
        SelfPanel.SpBallController.WithoutFade(() => player.PaySP(unit.RevivalSp));
        TileSelectController.SelectTile(tile, null);
        return true;
    }

    private void CancelRevival(SquareTile tile)
    {
        // Checked before the refund, so that SP is not given back for a tile that stays selected.
        if (tile.Unit is not { } unit || !TileSelectController.CanCancelTile(tile))
            return;
        // Must return the same amount that ReserveRevival took, or repeated taps would change the
        // player's SP.
        player.AddSP(unit.RevivalSp);
        Battle.BattleArea.MyArea.PlayReserveRevivalSpEffect(unit, true);
        TileSelectController.CancelTile(tile, null);
    }
}
