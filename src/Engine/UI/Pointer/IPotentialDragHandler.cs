/*
 * Hears a press after PointerDown, while UsesDragThreshold can still matter.
 */
namespace Engine;

public interface IPotentialDragHandler : IPointerHandler
{
    void PotentialDrag(PointerEvent pointer);
}
