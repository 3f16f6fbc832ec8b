/*
 * Moves, turns and zooms a CameraController on a stepped stage and watches two mirrors chained
 * behind it through SyncCamera. The controller hands its changes to mirrors[0] and that one to
 * mirrors[1], so the tests mostly read the last, which a change reaches over both links. Time
 * passes only in stage.Jump, and the constructor makes one jump before a test begins.
 */
using System.Numerics;
using Brannock.CameraController;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class CameraTests : IDisposable
{
    private static readonly Vector3 home = new(0, 4, -10);

    private readonly SteppedStage stage = new();
    private readonly CameraController controller;
    private readonly CameraController[] mirrors;

    public CameraTests()
    {
        mirrors = [Make(null), Make(null)];
        mirrors[0].SyncCamera = mirrors[1];
        controller = Make(mirrors[0]);
        controller.Ground = new SceneObject("Ground").Transform;
        controller.Ground.Position = new Vector3(0, 1, 0);
        stage.Jump(0.01);
    }

    private float FieldOfView => controller.TargetCamera!.FieldOfView;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheViewWidensAndNarrowsWithinItsRange()
    {
        controller.Zoom(1.5f, true);
        // 30 * 1.5 = 45, which is the widest view, and it has reached the last mirror.
        Assert.Equal((45, true, 45), (FieldOfView, controller.IsFieldOfViewMax, mirrors[1].TargetCamera!.FieldOfView));
        controller.Zoom(0.1f, false);
        // A tenth of 45 would be 4.5, but the view stops at 10.1. With false the mirrors are left
        // at 45.
        Assert.Equal((10.1f, 45), (FieldOfView, mirrors[1].TargetCamera!.FieldOfView));
        controller.Zoom(10, false);
        controller.ChangeField(40, 10, true);
        stage.Jump(0.01);
        Assert.Equal(44.7f, FieldOfView, 0.001f);
        for (var i = 0; i < 20; i++)
            stage.Jump(0.01);
        Assert.Equal(40, FieldOfView);
        // A finished change must not go on writing its target of 40 over a value set from outside.
        controller.TargetCamera!.FieldOfView = 30;
        stage.Jump(0.01);
        Assert.Equal(30, FieldOfView);
    }

    [Fact]
    public void ItComesBackToWhereItStoodAtFirst()
    {
        var away = new Vector3(3, 4, -10);
        controller.SetPosition(away, false);
        controller.LookRotation(new Vector3(3, 4, 0), true);
        Assert.Equal(Vector3.UnitZ, mirrors[1].Transform.Forward);
        controller.LookRotation(away + new Vector3(1, -1, 0), true);
        Assert.Equal(0, Vector3.Distance(Vector3.Normalize(new Vector3(1, -1, 0)), mirrors[1].Transform.Forward), 0.001f);
        // One call covers just a part of the way from X = 3 to 0, so it has to be repeated while
        // time passes.
        controller.DefaultPosition(0.5f, false);
        Assert.InRange(controller.Transform.Position.X, 2, 2.999f);
        for (var i = 0; i < 100; i++)
        {
            stage.Jump(0.02);
            controller.DefaultPosition(0.5f, true);
        }

        Assert.Equal(0, Vector3.Distance(home, mirrors[1].Transform.Position), 0.01f);

        controller.SetPosition(away, true);
        var isBack = false;
        // The mirrors are examined inside the callback, so they must be home when the end is
        // reported, not some steps later.
        controller.PlayTweenDefault(() => isBack = mirrors.All(mirror => Vector3.Distance(mirror.Transform.Position, home) < 0.001f && mirror.Transform.Rotation.IsIdentity), true);
        for (var i = 0; i < 12; i++)
            stage.Jump(0.1);
        Assert.True(isBack);
        // Home lies (0, 3, -10) from the ground at height 1; adding (5, 0, 0) gives the expected
        // place.
        Assert.Equal(new Vector3(5, 3, -10), controller.GetGrandOffsetPosition(new Vector3(5, 0, 0)));
    }

    private static CameraController Make(CameraController? mirror)
    {
        var holder = new SceneObject("Camera");
        // Placed before the controller is added, so that home is the place it starts from and
        // returns to.
        holder.Transform.Position = home;
        holder.AddComponent<Camera>().FieldOfView = 30;
        var made = holder.AddComponent<CameraController>();
        made.SyncCamera = mirror;
        return made;
    }
}
