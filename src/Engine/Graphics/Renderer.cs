using System.Numerics;

namespace Engine;

/// <summary>Lets every camera collect what it shows, and hands the result to the display.</summary>
public sealed class Renderer
{
    private readonly List<Camera> cameras = [];
    private readonly List<Drawn> drawn = [];
    private readonly List<(Drawn Drawn, bool IsSolid, float Distance)> seen = [];

    public Renderer(Stage stage)
    {
        stage.AddStep(FramePhase.Drawing, Draw);
    }

    /// <summary>What the last frame showed.</summary>
    public DrawList List { get; } = new();

    /// <summary>The running cameras in drawing order.</summary>
    public IReadOnlyList<Camera> Cameras => SortedCameras();

    /// <summary>The quads and boxes that a line of sight meets, nearest first.</summary>
    /// <param name="origin">Where it starts, in world coordinates; see <see cref="Camera.Ray"/>.</param>
    /// <param name="direction">Its direction.</param>
    /// <param name="seenBy">Leaves out what this camera does not show.</param>
    public List<PointerHit> HitAll(Vector3 origin, Vector3 direction, Camera? seenBy = null)
    {
        var hits = new List<PointerHit>();
        direction = Vector3.Normalize(direction);
        foreach (var thing in drawn)
        {
            if (thing is IRayTarget { TakesTouches: true } target && !thing.IsDestroyed && seenBy?.Shows(thing.SceneObject) != false && target.Meets(origin, direction, out var distance))
                hits.Add(new PointerHit(thing.SceneObject, origin + direction * distance, distance));
        }

        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }

    /// <summary>The quads and boxes that a camera shows at a pixel, nearest first.</summary>
    public List<PointerHit> HitAll(Vector2 pixel, Camera camera)
    {
        if (!Display.Current.Shows(pixel))
            return [];
        var (origin, direction) = camera.Ray(pixel);
        return HitAll(origin, direction, camera);
    }

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(Drawn thing) => drawn.Add(thing);

    internal void Remove(Drawn thing) => drawn.Remove(thing);

    /// <summary>What a camera shows, in drawing order. The list holds until the next call.</summary>
    internal List<(Drawn Drawn, bool IsSolid, float Distance)> Seen(Camera camera)
    {
        var view = camera.View;
        var hasDepth = camera.FieldOfView > 0;
        seen.Clear();
        foreach (var thing in drawn)
        {
            if (!thing.IsDestroyed && camera.Shows(thing.SceneObject))
                seen.Add((thing, hasDepth && thing.IsSolidNow, Vector3.Transform(thing.Transform.Position, view).Z));
        }

        seen.Sort(static (a, b) =>
        {
            if (a.IsSolid != b.IsSolid)
                return a.IsSolid ? -1 : 1;
            if (a.Drawn.DrawOrder != b.Drawn.DrawOrder)
                return a.Drawn.DrawOrder.CompareTo(b.Drawn.DrawOrder);
            return a.Distance != b.Distance ? b.Distance.CompareTo(a.Distance) : a.Drawn.Order.CompareTo(b.Drawn.Order);
        });
        return seen;
    }

    /// <summary>Also asked for while the cameras are being walked, when sorting them once more would break the walk.</summary>
    private List<Camera> SortedCameras()
    {
        for (var i = 1; i < cameras.Count; i++)
        {
            if (Camera.ByOrder(cameras[i - 1], cameras[i]) <= 0)
                continue;
            cameras.Sort(Camera.ByOrder);
            break;
        }

        return cameras;
    }

    private void Draw()
    {
        List.Clear();
        foreach (var camera in SortedCameras())
            Draw(camera);
        Display.Current.Draw(List);
    }

    private void Draw(Camera camera)
    {
        var window = new Rect(0, 0, Display.Current.Width, Display.Current.Height);
        List.BeginView(new DrawView(camera.ViewProjection, window, camera.ClearColor, camera.FieldOfView > 0) { Depths = camera.Depths });
        foreach (var (thing, _, _) in Seen(camera))
        {
            try
            {
                thing.Draw(List, camera);
            }
            catch (Exception error)
            {
                Log.Failure(thing.ToString(), error);
            }
        }

        if (camera.Finish is { } finish)
            List.AddWindow(camera, finish);
    }
}
