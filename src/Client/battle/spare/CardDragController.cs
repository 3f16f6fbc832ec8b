/*
 * Lets the player drag an enlarged copy of a card while the card's own image is hidden, then puts
 * the card into the slot under the pointer or restores it.
 */
using Engine;

namespace Game.Battle;

/// <summary>Drags a card into a slot by the UI's own events. Unlike <see cref="PalmoCardDrag"/> it pays nothing.</summary>
public sealed class CardDragController : CardDragBase, IDragHandler
{
    private const float CopyScale = 1.2f;

    public void BeginDrag(PointerEvent pointer)
    {
        // Without this check a card that is not selectable would get a copy and lose its image.
        if (!Card.IsSelectable)
            return;
        MakeCopy(BattleLayerLevelName.Display, OriginScale * CopyScale);
        MoveCopy(pointer.Position);
        Card.CardImage.Hide();
    }

    public void Drag(PointerEvent pointer) => MoveCopy(pointer.Position);

    public void EndDrag(PointerEvent pointer)
    {
        // The copy goes first, so it is removed whether the drop succeeds or not.
        DestroyCopy();
        if (!Card.IsSelectable || SlotUnder(pointer.Position) is not { } slot)
        {
            DragCanceled();
            return;
        }

        Card.SetIgnoreLayout(true);
        // The slot is emptied before it takes the new card.
        slot.ClearPlacingCard();
        slot.SetCard(Card.Card);
    }

    public void DragCanceled()
    {
        Card.CardImage.Show(false, 0, null);
        Card.SetIgnoreLayout(false);
    }
}
