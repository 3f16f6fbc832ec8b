/*
 * Hears wheel steps through one reused event, valid during the call.
 */
namespace Engine;

public interface IWheelHandler : IPointerHandler
{
    void Wheel(PointerEvent pointer);
}
