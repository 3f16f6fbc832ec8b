/*
 * Turns a finished tap into an action on the tile below it. OnTap finds the tile, and the flow
 * state decides who handles it: ChooseForSummon during SetSummon, otherwise the HUD's TapTile.
 * Both answer whether the tap was used, and only then does the sound play.
 */
using Brannock.Gesture;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>A tap on a tile: it chooses where to summon, or else goes to the HUD.</summary>
public sealed class TapUnitGesture : SpecificObjectBase
{
    protected override void OnCreated() => GestureManager.Instance?.AddUnit(GestureUnitFacotry.TapFacotry(OnTap, SceneObject, this, null, true, 1));

    private static void OnTap(TapGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State != GestureState.Ended)
            return;
        var touched = GestureManager.GetRaycastHitUIAll(GestureManager.FirstTouch(touches))
            .Select(hit => hit.Object).FirstOrDefault(hit => hit.Tag != BattleGesture.DisplayTag);
        // Just the first hit without the pass-through tag counts, so another object in front of a
        // tile ends the tap here.
        if (touched is null || SquareTile.Of(touched) is not { } tile)
            return;
        // Read before the tap is handled, as the handlers may change it; the pointer system
        // settles only if the state differs afterwards.
        var choice = tile.SelectState.Value;
        var isTaken = BattleManager.Instance!.CurrentFlowState.Value == BattleFlowState.SetSummon ? ChooseForSummon(tile) : BattleUI.Instance!.TapTile(tile);
        if (tile.SelectState.Value != choice)
            Stage.Current.Service<PointerSystem>().Settle();
        if (isTaken)
            SoundUtils.PlaySE.Ok();
    }

    private static bool ChooseForSummon(SquareTile tile)
    {
        // False here leaves an earlier choice standing and the tap silent.
        if (!tile.Empty || !tile.IsSelf || !InstructionManager.IsTutorialUICondition(InstructionType.BattleUISummon, [tile.Index]))
            return false;
        BattleUI.Instance!.AreaSelectionController.SquareSelected(tile.Index);
        InstructionManager.DispatchEvent(new InstructionBattleSquareSelectEvent(InstructionPointType.BattleUISummon, tile.Index));
        return true;
    }
}
