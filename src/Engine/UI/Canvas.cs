using System.Numerics;

namespace Engine;

/// <summary>
/// Holds graphics, and draws them in the order of the tree, later siblings in front. It fills the window: at the reference ratio it is
/// 720 x 1280 units large, in other windows wider or taller, never smaller. It stands at its object's place, ten world units high,
/// as an upright camera without perspective sees it. In the 3D world (<see cref="StandsInWorld"/>) it keeps the size and scale it is given.
/// </summary>
public sealed class Canvas : Drawn
{
    public static readonly Vector2 ReferenceSize = new(720, 1280);

    /// <summary>The height in world units of a canvas that fills the window.</summary>
    public const float WorldHeight = 10;

    /// <summary>The only camera that shows the canvas; null for all cameras without perspective, and in the 3D world for all.</summary>
    [Fill]
    public Camera? Camera { get; set; }

    [Fill]
    public bool StandsInWorld { get; set; }

    /// <summary>Whether a canvas inside another one is drawn by its own <see cref="Drawn.DrawOrder"/> instead of its place in the tree; clip areas above it then don't hold.</summary>
    [Fill]
    public bool HasOwnOrder { get; set; }

    /// <summary>The canvas that this one stands in.</summary>
    public Canvas? Outer => SceneObject.Parent?.GetComponentAbove<Canvas>();

    /// <summary>The size in canvas units.</summary>
    public Vector2 Size => Transform.Rect.Size;

    /// <summary>The camera that shows the canvas; the last one drawn, where there are several.</summary>
    public Camera? SeenBy => throw new NotImplementedException();

    /// <summary>The canvas point under a window pixel, from the canvas's middle.</summary>
    public Vector2 FromScreen(Vector2 screen) => throw new NotImplementedException();

    /// <summary>The window pixel of a canvas point.</summary>
    public Vector2 ToScreen(Vector2 point) => throw new NotImplementedException();

    /// <summary>The canvas point in front of which a thing of the 3D view appears.</summary>
    public Vector2 FromWorld(Vector3 world, Camera seenBy) => FromScreen(new Vector2(seenBy.WorldToScreen(world).X, seenBy.WorldToScreen(world).Y));

    /// <summary>The world point that appears at a canvas point, at a distance from the camera that looks at it.</summary>
    public Vector3 ToWorld(Vector2 point, Camera seenBy, float distance) => seenBy.ScreenToWorld(new Vector3(ToScreen(point), distance));

    protected internal override void Draw(DrawList list, Camera camera)
    {
    }
}
