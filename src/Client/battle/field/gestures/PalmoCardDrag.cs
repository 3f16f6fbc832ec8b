/*
 * Follows a drag of a hand card and places the card when it is let go over the slot. DragCallback
 * makes, moves and removes the base class's copy as the gesture changes state, and Drop then asks
 * the tutorial, reports the step and fills the player's own placing area.
 */
using System.Numerics;
using Brannock.Gesture;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Sets a card of the hand by dragging a copy of it to the placing slot.</summary>
public sealed class PalmoCardDrag : CardDragBase, IPalmoDragCallback
{
    private const float CopyScale = 0.7f;

    /// <summary>Whether the card cannot be dragged now.</summary>
    public bool ConditionFailGesture() => !Card.IsSelectable || BattleGesture.Instance is not { IsPlacingCardGesture: true };

    public void DragCallback(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        var touch = GestureManager.FirstTouch(touches);
        // Tested on each call, so a running drag is cut off, copy and all, once the card may no
        // longer be placed. A state other than these three ends here too.
        if (ConditionFailGesture() || gesture.State is not (GestureState.Began or GestureState.Executing or GestureState.Ended))
        {
            DestroyCopy();
            return;
        }

        if (gesture.State == GestureState.Began)
            MakeCopy(BattleLayerLevelName.CardWindow, new Vector3(CopyScale));
        // Runs for Began as well, which puts the new copy under the pointer at once.
        MoveCopy(touch.Position);
        if (gesture.State != GestureState.Ended)
            return;
        DestroyCopy();
        if (SlotUnder(touch.Position) is not null)
            Drop();
    }

    private void Drop()
    {
        var card = Card.Card!;
        // A refusal reports nothing and leaves the slot as it was.
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUISetPlacingArea, [card.Index]))
            return;
        InstructionManager.DispatchEvent(new InstructionBattleCardEvent(InstructionPointType.BattleUISetPlacingArea, card.Index, InstructionBattleSide.Self));
        BattleManager.Instance!.BattleArea.MyArea.PlacingArea.SetPlacing(card);
    }
}
