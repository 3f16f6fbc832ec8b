using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>
/// Holds graphics, and draws them in the order of the tree, later siblings in front. It fills the window: at the reference ratio it is
/// 720 x 1280 units large, in other windows wider or taller, never smaller. It stands at its object's place, ten world units high,
/// as a camera without perspective sees it. In the 3D world (<see cref="StandsInWorld"/>) it keeps the size and scale that it is given.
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

    /// <summary>Whether a canvas inside another one is drawn by its own <see cref="Drawn.DrawOrder"/> instead of its place in the tree. Clip areas above it then don't hold.</summary>
    [Fill]
    public bool HasOwnOrder { get; set; }

    /// <summary>The canvas that this one stands in.</summary>
    public Canvas? Outer => SceneObject.Parent?.GetComponentAbove<Canvas>();

    /// <summary>The size in canvas units.</summary>
    public Vector2 Size => Transform.Rect.Size;

    /// <summary>The camera that shows the canvas; the one in front, where there are several.</summary>
    public Camera? SeenBy
    {
        get
        {
            var cameras = SceneObject.Stage!.Service<Renderer>().Cameras;
            for (var i = cameras.Count - 1; i >= 0; i--)
            {
                if (cameras[i].Shows(SceneObject) && IsShownBy(cameras[i]))
                    return cameras[i];
            }

            return null;
        }
    }

    /// <summary>The canvas point under a window pixel; the canvas's pivot is the origin.</summary>
    public Vector2 FromScreen(Vector2 pixel) => SeenBy is { } camera && new Sight(camera, pixel).TryMeetPlane(Transform, out var point) ? point : Vector2.Zero;

    /// <summary>The window pixel of a canvas point.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        if (SeenBy is not { } camera)
            return Vector2.Zero;
        var pixel = camera.WorldToScreen(Transform.ToWorld(new Vector3(point, 0)));
        return new Vector2(pixel.X, pixel.Y);
    }

    /// <summary>The canvas point at which a point of the world appears that another camera sees.</summary>
    public Vector2 FromWorld(Vector3 world, Camera seenBy)
    {
        var pixel = seenBy.WorldToScreen(world);
        return FromScreen(new Vector2(pixel.X, pixel.Y));
    }

    protected internal override void OnCreated()
    {
        // What every canvas needs begins to work with the first one.
        SceneObject.Stage!.Service<Layout>();
        SceneObject.Stage.Service<PointerSystem>();
        Transform.IsRect = true;
        FillWindow();
    }

    protected internal override void OnUpdated() => FillWindow();

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (IsDrawnFor(camera))
            Draw(SceneObject, OpacityAbove(), list, camera, new StraightView(camera));
    }

    /// <summary>Whether the canvas is drawn by itself when a camera draws, not by the one around it.</summary>
    internal bool IsDrawnFor(Camera camera) => (HasOwnOrder || Outer is null) && IsShownBy(camera);

    private bool IsShownBy(Camera camera)
    {
        var outermost = this;
        while (outermost.Outer is { } outer)
        {
            if (!outer.IsRunning)
                return false;
            outermost = outer;
        }

        return outermost.Camera.Exists() ? outermost.Camera == camera : outermost.StandsInWorld || camera.FieldOfView == 0;
    }

    private void FillWindow()
    {
        if (StandsInWorld || Outer is not null)
            return;
        var ratio = (float)Display.Current.Width / Display.Current.Height;
        var size = ratio > ReferenceSize.X / ReferenceSize.Y
            ? ReferenceSize with { X = ReferenceSize.Y * ratio }
            : ReferenceSize with { Y = ReferenceSize.X / ratio };
        Transform.SizeDelta = size;
        Transform.LocalScale = new Vector3(WorldHeight / size.Y);
    }

    private float OpacityAbove()
    {
        var opacity = 1f;
        for (var above = SceneObject.Parent; above is not null; above = above.Parent)
        {
            if (above.GetComponent<OpacityGroup>() is { Enabled: true } group)
                opacity *= group.Opacity;
        }

        return opacity;
    }

    private void Draw(SceneObject at, float opacity, DrawList list, Camera camera, in StraightView view)
    {
        var clips = false;
        foreach (var component in at.ComponentSpan)
        {
            if (!component.IsRunning)
                continue;
            if (component is OpacityGroup group)
                opacity *= group.Opacity;
            else if (component is ClipArea)
                clips = true;
            else if (component is Canvas { HasOwnOrder: true } && component != this)
                return;
        }

        if (opacity <= 0)
            return;
        if (clips)
            list.PushClip(PixelsOf(at.Transform, camera));
        var seen = list.Clip?.Intersect(view.Window) ?? view.Window;
        if (seen is { Width: > 0, Height: > 0 })
        {
            foreach (var component in at.ComponentSpan)
            {
                if (component is Graphic { IsRunning: true } graphic && view.MayShow(at.Transform, graphic.DrawnArea, seen))
                    Draw(graphic, opacity, list);
            }

            foreach (var child in at.ChildSpan)
            {
                if (child.IsActive)
                    Draw(child, opacity, list, camera, view);
            }
        }

        if (clips)
            list.PopClip();
    }

    [SuppressMessage("Design", "CA1031", Justification = "One failing graphic must not take the rest of the screen with it.")]
    private static void Draw(Graphic graphic, float opacity, DrawList list)
    {
        try
        {
            graphic.Draw(list, opacity);
        }
        catch (Exception error)
        {
            Log.Failure(graphic.ToString(), error);
        }
    }

    /// <summary>The upright part of the window that holds a rectangle.</summary>
    private static Rect PixelsOf(Transform target, Camera camera)
    {
        var rect = target.Rect;
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        for (var corner = 0; corner < 4; corner++)
        {
            var local = new Vector3((corner & 1) == 0 ? rect.X : rect.Right, (corner & 2) == 0 ? rect.Y : rect.Top, 0);
            var pixel = camera.WorldToScreen(target.ToWorld(local));
            min = Vector2.Min(min, new Vector2(pixel.X, pixel.Y));
            max = Vector2.Max(max, new Vector2(pixel.X, pixel.Y));
        }

        return Rect.Between(min, max);
    }
}
