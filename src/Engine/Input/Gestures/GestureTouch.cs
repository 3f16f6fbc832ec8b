using System.Numerics;

namespace Engine;

/// <summary>A finger, or the mouse in its place, in window pixels, y up.</summary>
/// <param name="Position">Where it is.</param>
/// <param name="PreviousPosition">Where it was at the gesture's last update.</param>
/// <param name="Pressure">From 0 to 1; 0 where the device cannot tell.</param>
public readonly record struct GestureTouch(Vector2 Position, Vector2 PreviousPosition, float Pressure = 0);
