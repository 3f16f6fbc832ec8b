/*
 * Gathers the touchable graphics under a window point by walking the cameras, the canvases each
 * one sees and the object trees below them. The walk keeps drawing order, so Top takes the last
 * entry, while All reverses the list and appends the hits of the 3D view. Both refill the same
 * list through CollectGraphics first, so its content holds only until the next query.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under a window point: beside the picture nothing does.</summary>
internal sealed class HitTest(Stage stage)
{
    private readonly Renderer renderer = stage.Service<Renderer>();
    private readonly List<PointerHit> hits = [];

    /// <summary>The topmost graphic.</summary>
    public PointerHit? Top(Vector2 position)
    {
        CollectGraphics(position);
        return hits.Count > 0 ? hits[^1] : null;
    }

    /// <summary>All graphics, topmost first, then what the 3D view shows there.</summary>
    public List<PointerHit> All(Vector2 position)
    {
        CollectGraphics(position);
        // A copy goes out, because the next query clears the shared list.
        var all = new List<PointerHit>(hits);
        all.Reverse();
        // Cameras are taken backwards to keep topmost first: with three of them, the hits of
        // camera 2 come before those of camera 1.
        for (var i = renderer.Cameras.Count - 1; i >= 0; i--)
        {
            var camera = renderer.Cameras[i];
            foreach (var hit in renderer.HitAll(position, camera))
                all.Add(hit with { Camera = camera });
        }

        return all;
    }

    /// <summary>
    /// An object's graphic is added before those of its children: a parent P with children A and B
    /// gives P, A, B, and B counts as topmost.
    /// </summary>
    private static void Collect(SceneObject at, SceneObject top, in Sight sight, List<PointerHit> hits)
    {
        if (!LetsTouchesIn(at, sight, true))
            return;
        foreach (var component in at.ComponentSpan)
        {
            // Such a canvas is collected on its own from CollectGraphics, so going on here would
            // add its graphics twice. The canvas that the walk began with must pass.
            if (component is Canvas { HasOwnOrder: true, IsRunning: true } && at != top)
                return;
            if (component is Graphic { IsRunning: true, TakesTouches: true } && sight.Meets(at.Transform, out var position, out var distance))
                hits.Add(new PointerHit(at, position, distance, sight.Camera));
        }

        foreach (var child in at.ChildSpan)
        {
            if (child.IsActive)
                Collect(child, top, sight, hits);
        }
    }

    /// <summary>Whether nothing above a canvas with its own order keeps touches away.</summary>
    private static bool IsReachable(Canvas canvas, in Sight sight)
    {
        for (var above = canvas.SceneObject.Parent; above is not null; above = above.Parent)
        {
            if (!LetsTouchesIn(above, sight, false))
                return false;
        }

        return true;
    }

    /// <summary>
    /// With clips false a ClipArea is passed over, so one above a canvas with its own order doesn't
    /// cut off its touches; opacity groups and filters there still do.
    /// </summary>
    private static bool LetsTouchesIn(SceneObject at, in Sight sight, bool clips)
    {
        foreach (var component in at.ComponentSpan)
        {
            if (!component.IsRunning)
                continue;
            var isRefused = component switch
            {
                OpacityGroup group => !group.TakesTouches,
                ClipArea => clips && !sight.Meets(at.Transform, out _, out _),
                IHitFilter filter => !filter.AcceptsHit(sight.Pixel, sight.Camera),
                _ => false,
            };
            if (isRefused)
                return false;
        }

        return true;
    }

    /// <summary>Goes the way that drawing goes, so that the last one found lies on top.</summary>
    private void CollectGraphics(Vector2 position)
    {
        hits.Clear();
        // The list is already empty here, so Top gives null beside the picture.
        if (!Display.Current.Shows(position))
            return;
        foreach (var camera in renderer.Cameras)
        {
            var sight = new Sight(camera, position);
            foreach (var (thing, _, _) in renderer.Seen(camera))
            {
                if (thing is Canvas canvas && canvas.IsDrawnFor(camera) && IsReachable(canvas, sight))
                    Collect(canvas.SceneObject, canvas.SceneObject, sight, hits);
            }
        }
    }
}
