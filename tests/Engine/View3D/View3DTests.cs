/*
 * Checks the 3D view by its numbers: what a ray hits, how many batches a frame is drawn in, what a
 * frame allocates and how long particles live. Place makes an object with one component at a
 * position, and Hits writes the hits of a ray as names and distances. Step runs the stage in steps
 * of 0.02 seconds on a clock that stands still otherwise.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

/// <summary>
/// xUnit runs the tests of one collection one after another, not in parallel.
/// </summary>
[Collection("Window")]
public class View3DTests
{
    private readonly SteppedTime time = new();
    private readonly Stage stage;

    public View3DTests()
    {
        stage = new Stage(time);
    }

    [Fact]
    public void ARayMeetsQuadsAndBoxesNearestFirst()
    {
        var quad = Place<Quad3D>("Quad", new Vector3(0, 0, 5));
        quad.Size = new Vector2(2, 4);
        var box = Place<Box3D>("Box", new Vector3(0, 0, 2));
        var turned = Place<Quad3D>("Turned", new Vector3(1.2f, 0, 8));
        turned.Size = new Vector2(2, 2);
        // Turned by 60 degrees, its half width of 1 shrinks to 0.5 as the ray sees it, so it
        // covers x from 0.7 to 1.7: the ray at 1.2 meets it, those at 0 and 1.9 pass.
        turned.Transform.LocalAngles = new Vector3(0, 60, 0);
        Place<Box3D>("Untouchable", new Vector3(0, 0, 3)).TakesTouches = false;
        Place<Quad3D>("OneSided", new Vector3(0, 0, 1)).HasBack = false;

        Assert.Equal("OneSided 1, Box 1.5, Quad 5", Hits(Vector3.Zero, Vector3.UnitZ));
        // The ray now comes from behind: OneSided lets it through, and the box is met at its far
        // face, z 2.5.
        Assert.Equal("Quad 1, Box 3.5", Hits(new Vector3(0, 0, 6), -Vector3.UnitZ));
        Assert.Equal("Quad 5", Hits(new Vector3(0, 1.9f, 0), Vector3.UnitZ));
        Assert.Equal("Turned 8", Hits(new Vector3(1.2f, 0, 0), Vector3.UnitZ));
        Assert.Equal("", Hits(new Vector3(1.9f, 0, 0), Vector3.UnitZ));

        box.Enabled = false;
        quad.SceneObject.Destroy();
        Assert.Equal("OneSided 1", Hits(Vector3.Zero, Vector3.UnitZ));
    }

    [Fact]
    public void SpritesOfOneTextureAreOneBatchAndSteadyFramesLeaveNoGarbage()
    {
        Place<Camera>("Camera", new Vector3(0, 0, -10)).FieldOfView = 60;
        var atlas = new Texture("atlas", 64, 64);
        for (var i = 0; i < 1000; i++)
            Place<Quad3D>("Sprite", new Vector3(i % 30, i / 30, i % 7)).Sprite = new Sprite($"{i}", atlas, new Rect(i % 8 * 8, i / 8 % 8 * 8, 8, 8));
        var sparks = Place<Particles>("Sparks", new Vector3(0, 0, 20));
        (sparks.Rate, sparks.Duration) = (50, 0);
        var moving = Place<Line3D>("Line", new Vector3(0, 0, 30));
        moving.Points = new Vector3[100];
        Step(2);
        Assert.Equal(3, stage.Service<Renderer>().List.BatchCount);

        var garbage = 0L;
        for (var i = 0; i < 100; i++)
        {
            moving.Points[i] = new Vector3(i, i % 2, 0);
            time.Advance(TimeSpan.FromMilliseconds(16));
            // Measured around the frame alone, so that what the test itself does in the loop is
            // not counted.
            var before = GC.GetAllocatedBytesForCurrentThread();
            stage.Frame();
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The limit holds for all 100 frames together; one object of 24 bytes per sprite and frame
        // would already make 2.4 million.
        Assert.InRange(garbage, 0, 4096);
    }

    [Fact]
    public void ParticlesLiveUntilTheLastBelowThemHasGone()
    {
        var parent = Place<Particles>("Burst", Vector3.Zero);
        (parent.Burst, parent.Lifetime) = (20, new Vector2(0.2f, 0.3f));
        var child = new SceneObject("Trail", parent.SceneObject).AddComponent<Particles>();
        (child.Rate, child.Duration, child.Lifetime) = (40, 0.5f, new Vector2(0.4f, 0.5f));

        Assert.True(parent.IsAlive);
        // By now the burst is gone, after 0.3 seconds at most, but the trail's last particles,
        // born near 0.5, live until about 0.9. At 1.2 they are over too, since 0.5 + 0.5 is 1.
        Step(0.6);
        Assert.True(parent.IsAlive);
        Step(0.6);
        Assert.False(parent.IsAlive);

        parent.SceneObject.SetActive(false);
        Assert.False(parent.IsAlive);
        parent.SceneObject.SetActive(true);
        Assert.True(child.IsAlive);
    }

    private static T Place<T>(string name, Vector3 position)
        where T : Component
    {
        var placed = new SceneObject(name);
        placed.Transform.Position = position;
        return placed.AddComponent<T>();
    }

    /// <summary>
    /// Nothing is sorted here, so the text also shows the order in which HitAll gives its hits.
    /// </summary>
    private string Hits(Vector3 origin, Vector3 direction) =>
        string.Join(", ", stage.Service<Renderer>().HitAll(origin, direction).Select(hit => FormattableString.Invariant($"{hit.Object.Name} {hit.Distance:0.##}")));

    private void Step(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 0.02)
        {
            time.Advance(TimeSpan.FromSeconds(0.02));
            stage.Frame();
        }
    }
}
