/*
 * Hears a drag through to its end, even if disabled meanwhile.
 */
namespace Engine;

public interface IDragHandler : IPointerHandler
{
    void BeginDrag(PointerEvent pointer);

    void Drag(PointerEvent pointer);

    void EndDrag(PointerEvent pointer);
}
