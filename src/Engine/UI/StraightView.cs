using System.Numerics;

namespace Engine;

/// <summary>Tells what a part of the window cannot show, where a camera looks straight at a canvas; with any other camera everything may be seen.</summary>
internal readonly struct StraightView
{
    private readonly bool isStraight;
    private readonly Vector2 scale;
    private readonly Vector2 origin;

    public StraightView(Camera camera)
    {
        var view = camera.ViewProjection;
        isStraight = camera.FieldOfView == 0 && view is { M12: 0, M21: 0, M31: 0, M32: 0 };
        Window = new Rect(0, 0, Display.Current.Width, Display.Current.Height);
        scale = new Vector2(view.M11, view.M22) * Window.Size / 2;
        origin = (new Vector2(view.M41, view.M42) + Vector2.One) * Window.Size / 2;
    }

    /// <summary>The whole window in pixels.</summary>
    public Rect Window { get; }

    /// <param name="place">The object.</param>
    /// <param name="area">What it covers, in its own coordinates.</param>
    /// <param name="pixels">The part of the window.</param>
    public bool MayShow(Transform place, Rect area, Rect pixels)
    {
        if (!isStraight)
            return true;
        var toWorld = place.LocalToWorld;
        var right = new Vector2(toWorld.M11, toWorld.M12);
        var up = new Vector2(toWorld.M21, toWorld.M22);
        var middle = new Vector2(toWorld.M41, toWorld.M42) + right * area.Center.X + up * area.Center.Y;
        var reach = (Vector2.Abs(right) * area.Width + Vector2.Abs(up) * area.Height) / 2 * Vector2.Abs(scale);
        var distance = Vector2.Abs(middle * scale + origin - pixels.Center) - reach - pixels.Size / 2;
        return distance.X < 0 && distance.Y < 0;
    }
}
