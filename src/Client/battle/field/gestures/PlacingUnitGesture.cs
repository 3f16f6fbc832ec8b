/*
 * Carries the placing unit under the pointer and summons it where it is let go. While the drag
 * runs, OnDrag moves the unit, chooses the tile below and draws the line to it; in other states it
 * puts the unit back, and a proper end goes on to Drop. The choice itself is kept in the
 * AreaSelectionController, which taps on tiles use too.
 */
using Brannock.Gesture;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Summons the placing unit by dragging it from its slot to an empty tile.</summary>
public sealed class PlacingUnitGesture : SpecificObjectBase
{
    private const float PressSeconds = 0.1f;

    private static PlayerArea Area => BattleManager.Instance!.BattleArea.MyArea;

    private static AreaSelectionController Selection => BattleUI.Instance!.AreaSelectionController;

    protected override void OnCreated()
    {
        var unit = GestureUnitFacotry.LongTapFacotry(OnDrag, SceneObject, this, null, false, PressSeconds);
        ((LongPressGesture)unit.Gesture!).BeginsWhenMoved = true;
        GestureManager.Instance?.AddUnit(unit);
    }

    private static void OnDrag(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        var slot = Area.PlacingArea;
        if (slot.PlacingUnit is not { } unit)
            return;
        var touch = GestureManager.FirstTouch(touches);
        // The empty list asks the tutorial about summoning before a tile is known; Drop asks again
        // with the index. If this turns false during a drag, the next call puts the unit back.
        var maySummon = Selection.SceneObject.IsActive && TutorialAllows([]);
        if (maySummon && gesture.State is GestureState.Began or GestureState.Executing)
        {
            unit.SetPosition(BattleCameraManager.Instance!.ScreenToUI(touch.Position, slot.GetUnitDefaultPosition()));
            ShowWay(slot, ChooseTileUnder(touch));
            return;
        }

        // Also reached when the drag is cancelled or no longer allowed, so the unit and the line
        // are reset before it is decided whether a summon follows.
        slot.SetUnitDefaultPosition();
        BattleUI.Instance!.SummonLine.Hide();
        if (maySummon && gesture.State == GestureState.Ended)
            Drop(slot, ChooseTileUnder(touch));
    }

    private static void ShowWay(PlacingArea slot, int index)
    {
        var line = BattleUI.Instance!.SummonLine;
        // The line starts from the slot's resting place, not from the dragged unit, and is hidden
        // when the index has no tile.
        if (Area.GetSquare(index) is { UnitPosition: var end })
            line.DrawCurve(BattleCameraManager.Instance!.UIToField(slot.GetUnitDefaultPosition(), end), end, false);
        else
            line.Hide();
    }

    private static void Drop(PlacingArea slot, int index)
    {
        // After a drag over tile 5 that ends beside the field, index is 0 but 5 is still chosen;
        // selecting 0 clears it.
        if (index == 0 || !TutorialAllows([index]))
        {
            Selection.SquareSelected(0);
            return;
        }

        // Takes no index, since ChooseTileUnder has already made this tile the current choice.
        slot.SummonCommit();
        InstructionManager.DispatchEvent(new InstructionBattleSquareSelectEvent(InstructionPointType.BattleUISummon, index));

        // A drop stands for the tap on the tile and for the button as well.
        InstructionManager.DispatchEvent(new InstructionUIButtonEvent(InstructionPointType.BattleUISummonSet));
    }

    /// <summary>Answers its index; 0 where there is no empty one, and the choice stays as it was.</summary>
    private static int ChooseTileUnder(GestureTouch touch)
    {
        foreach (var hit in GestureManager.GetRaycastHitAll(touch))
        {
            // SquareSelected comes last because it changes the choice, which must not happen for a
            // taken tile. A hit that fails leaves the later ones to be tried.
            if (hit.Object.GetComponentAbove<SquareSelectionBox>() is { Index: var index } && Area.GetSquare(index) is { Empty: true } && Selection.SquareSelected(index))
                return index;
        }

        return 0;
    }

    private static bool TutorialAllows(float[] values) => InstructionManager.IsTutorialUICondition(InstructionType.BattleUISummon, values);
}
