namespace Engine;

/// <summary>A press and release on the same object, without a drag between them.</summary>
public interface IPointerClickHandler : IPointerHandler
{
    void PointerClick(PointerEvent pointer);
}
