/*
 * Hears a press end, before its click or when another object's drag begins.
 */
namespace Engine;

public interface IPointerUpHandler : IPointerHandler
{
    void PointerUp(PointerEvent pointer);
}
