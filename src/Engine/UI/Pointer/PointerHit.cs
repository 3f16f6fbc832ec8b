using System.Numerics;

namespace Engine;

/// <summary>Something that lies under a point.</summary>
/// <param name="Object">The object of the graphic, box or quad.</param>
/// <param name="Position">Where it is hit, in world coordinates.</param>
/// <param name="Distance">How far from the camera that is.</param>
/// <param name="Camera">The camera through which it is seen.</param>
public readonly record struct PointerHit(SceneObject Object, Vector3 Position, float Distance, Camera? Camera = null);
