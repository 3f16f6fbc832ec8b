using System.Numerics;

namespace Engine;

/// <summary>
/// Looks at the scene from its object's place, along its forward direction. Cameras draw one after the other in their order;
/// each draws what runs on the drawing layers of its mask.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The distances between which things are seen.</summary>
    internal const float Near = 0.1f;
    internal const float Far = 500;

    internal static readonly Comparison<Camera> ByOrder = (a, b) => a.DrawOrder != b.DrawOrder ? a.DrawOrder.CompareTo(b.DrawOrder) : a.Order.CompareTo(b.Order);

    private string[]? layers;
    private uint? mask;
    private Matrix4x4 view;
    private int viewVersion = -1;

    [Fill]
    public int DrawOrder { get; set; }

    /// <summary>The vertical field of view in degrees; 0 looks without perspective.</summary>
    [Fill]
    public float FieldOfView { get; set; }

    [Fill]
    public Color? ClearColor { get; set; }

    /// <summary>
    /// Is filled with what solid things this camera shows, for materials to read: alpha is the distance, and red, green and blue the direction in the world
    /// that they face, each from -1 to 1.
    /// </summary>
    public Texture? Depths { get; set; }

    /// <summary>The finished picture is drawn once more in this way.</summary>
    public Material? Finish { get; set; }

    /// <summary>The drawing layers that this camera shows; all where none is named, but for those that are reserved.</summary>
    [Fill]
    public string[]? Layers
    {
        get => layers;
        set
        {
            layers = value;
            mask = value is null or [] ? null : value.Aggregate(0u, (bits, name) => bits | Engine.Layers.Bit(name));
        }
    }

    /// <summary>Takes the place of the matrix that follows from the object's pose.</summary>
    public Matrix4x4? ViewOverride { get; set; }

    /// <summary>From world coordinates to those of the camera: x to the right, y up, z along the view.</summary>
    public Matrix4x4 View
    {
        get
        {
            if (ViewOverride is { } replaced)
                return replaced;
            if (viewVersion == Transform.Version)
                return view;
            var at = Transform.Position;
            var rotation = Transform.Rotation;
            view = Matrix4x4.CreateLookToLeftHanded(at, Vector3.Transform(Vector3.UnitZ, rotation), Vector3.Transform(Vector3.UnitY, rotation));
            viewVersion = Transform.Version;
            return view;
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            var aspect = (float)Display.Current.Width / Display.Current.Height;
            return FieldOfView > 0
                ? Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * (MathF.PI / 180), aspect, Near, Far)
                : Matrix4x4.CreateOrthographicLeftHanded(Canvas.WorldHeight * aspect, Canvas.WorldHeight, Near, Far);
        }
    }

    public Matrix4x4 ViewProjection => View * Projection;

    public bool Shows(SceneObject sceneObject) => (sceneObject.LayerBit & (mask ?? Engine.Layers.Common)) != 0;

    /// <summary>A world point in window pixels, y up; z is its distance along the view.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        var w = clip.W == 0 ? 1 : clip.W;
        return new Vector3(
            (clip.X / w + 1) / 2 * Display.Current.Width,
            (clip.Y / w + 1) / 2 * Display.Current.Height,
            Vector3.Transform(world, View).Z);
    }

    /// <summary>The world point under a window pixel at a distance along the view.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var x = screen.X / Display.Current.Width * 2 - 1;
        var y = screen.Y / Display.Current.Height * 2 - 1;
        var projection = Projection;
        var spread = FieldOfView > 0 ? screen.Z : 1;
        var seen = new Vector3(x * spread / projection.M11, y * spread / projection.M22, screen.Z);
        return Matrix4x4.Invert(View, out var toWorld) ? Vector3.Transform(seen, toWorld) : Transform.Position;
    }

    /// <summary>The line of sight through a window pixel.</summary>
    public (Vector3 Origin, Vector3 Direction) Ray(Vector2 screen)
    {
        var near = ScreenToWorld(new Vector3(screen, Near));
        var far = ScreenToWorld(new Vector3(screen, Near + 1));
        return (near, Vector3.Normalize(far - near));
    }

    /// <summary>The world directions that go right and up in the picture.</summary>
    internal (Vector3 Right, Vector3 Up) Axes
    {
        get
        {
            var seen = View;
            return (new Vector3(seen.M11, seen.M21, seen.M31), new Vector3(seen.M12, seen.M22, seen.M32));
        }
    }

    /// <summary>The direction in which a world point is seen.</summary>
    internal Vector3 SightTo(Vector3 point)
    {
        var seen = View;
        var inView = FieldOfView > 0 ? Vector3.Transform(point, seen) : Vector3.UnitZ;
        return new Vector3(
            Vector3.Dot(inView, new Vector3(seen.M11, seen.M12, seen.M13)),
            Vector3.Dot(inView, new Vector3(seen.M21, seen.M22, seen.M23)),
            Vector3.Dot(inView, new Vector3(seen.M31, seen.M32, seen.M33)));
    }

    /// <summary>Whether a flat thing shows its front: that is seen when looking the way that its normal points.</summary>
    internal bool SeesFront(Vector3 point, Vector3 normal)
    {
        var seenNormal = Vector3.TransformNormal(normal, View);
        return FieldOfView > 0 ? Vector3.Dot(seenNormal, Vector3.Transform(point, View)) >= 0 : seenNormal.Z >= 0;
    }

    protected internal override void OnEnabled() => SceneObject.Stage!.Service<Renderer>().Add(this);

    protected internal override void OnDisabled() => SceneObject.Stage!.Service<Renderer>().Remove(this);
}
