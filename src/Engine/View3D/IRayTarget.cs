using System.Numerics;

namespace Engine;

/// <summary>Something that a line of sight can meet; see <see cref="Renderer.HitAll(Vector3, Vector3, Camera?)"/>.</summary>
public interface IRayTarget
{
    /// <summary>Whether the pointer can hit it.</summary>
    bool TakesTouches { get; }

    /// <param name="origin">Where the line starts, in world coordinates.</param>
    /// <param name="direction">Its direction, of length 1.</param>
    /// <param name="distance">How far from the start they meet.</param>
    bool Meets(Vector3 origin, Vector3 direction, out float distance);
}
