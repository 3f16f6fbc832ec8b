using System.Numerics;

namespace Engine;

/// <summary>A camera's look at the scene; what is added afterwards is seen through it.</summary>
/// <param name="ViewProjection">From world coordinates to the display's, which go from -1 to 1.</param>
/// <param name="Viewport">The part of the window in pixels, y up.</param>
/// <param name="ClearColor">The colour that the viewport is filled with first.</param>
/// <param name="HasDepth">Whether solid things hide what lies behind them, whatever the order; else later ones hide earlier ones.</param>
public readonly record struct DrawView(Matrix4x4 ViewProjection, Rect Viewport, Color? ClearColor, bool HasDepth)
{
    /// <summary>See <see cref="Camera.Depths"/>.</summary>
    public Texture? Depths { get; init; }
}
