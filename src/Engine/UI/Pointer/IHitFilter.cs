using System.Numerics;

namespace Engine;

/// <summary>A component that can refuse the pointer's hits on its object and all below it.</summary>
public interface IHitFilter
{
    /// <param name="position">The window pixel, y up.</param>
    /// <param name="camera">The camera through which it is hit.</param>
    bool AcceptsHit(Vector2 position, Camera camera);
}
