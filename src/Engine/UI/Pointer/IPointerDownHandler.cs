/*
 * Hears a press begin, before any IPotentialDragHandler does.
 */
namespace Engine;

public interface IPointerDownHandler : IPointerHandler
{
    void PointerDown(PointerEvent pointer);
}
