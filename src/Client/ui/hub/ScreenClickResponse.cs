using System.Numerics;
using Engine;

/// <summary>A press or release anywhere on the screen.</summary>
public sealed class ScreenClickResponse
{
    /// <summary>Began for a press, ended for a release.</summary>
    public GestureState GestureState { get; init; }

    /// <summary>In window pixels.</summary>
    public Vector2 TouchPosition { get; init; }

    /// <summary>The same place in the scene, as far away as the UI manager.</summary>
    public Vector3 WorldPosition { get; init; }
}
