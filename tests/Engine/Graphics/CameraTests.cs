/*
 * Checks that a camera's ways between world and window agree with each other, with and without a
 * field of view. A tilted camera projects known points, then leads them back by point and by ray.
 * The collection keeps these tests from running beside others that use the window.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

[Collection("Window")]
public class CameraTests
{
    [Theory]
    [InlineData(50)]
    [InlineData(0)]
    public void PointsGoToTheWindowAndBack(float fieldOfView)
    {
        _ = new Stage();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.Transform.Position = new Vector3(3, 5, -8);
        camera.Transform.LocalAngles = new Vector3(25, -30, 10);
        var (width, height) = (Display.Current.Width, Display.Current.Height);

        // Straight ahead is the middle; right and up in the picture follow the camera's own axes.
        var rotation = camera.Transform.Rotation;
        var ahead = camera.Transform.Position + camera.Transform.Forward * 6;
        Near(new Vector3(width / 2f, height / 2f, 6), camera.WorldToScreen(ahead));
        // One to the right and two up, across the line of sight, must keep that ratio in the
        // picture.
        var aside = camera.WorldToScreen(ahead + Vector3.Transform(new Vector3(1, 2, 0), rotation));
        Assert.True(aside.X > width / 2f && aside.Y > height / 2f);
        Assert.Equal(2 * (aside.X - width / 2f), aside.Y - height / 2f, 0.1f);

        var world = new Vector3(1.5f, 2, 4);
        var screen = camera.WorldToScreen(world);
        Near(world, camera.ScreenToWorld(screen));
        var (origin, direction) = camera.Ray(new Vector2(screen.X, screen.Y));
        // The distance along the ray to the point nearest to the world position; this needs a
        // direction of length one.
        var reach = Vector3.Dot(world - origin, direction);
        Assert.True(reach > 0);
        Near(world, origin + direction * reach);

        // Multiplied on the right, the shift acts after the view, in the camera's own space, so
        // things move right in the picture.
        camera.ViewOverride = camera.View * Matrix4x4.CreateTranslation(1, 0, 0);
        Assert.True(camera.WorldToScreen(ahead).X > width / 2f);
        Near(world, camera.ScreenToWorld(camera.WorldToScreen(world)));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");
}
