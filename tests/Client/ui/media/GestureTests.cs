/*
 * Plays written hand movements on a test field and compares which gestures arrive at which object.
 * game.Play turns a text such as "down 0 0 | wait 0.2" into input, the GestureManager finds the
 * receiver, and the GestureEar on it notes the beginning and end. Gestures that belong to an owner
 * are instead made by the factory and handed to AddUnit, with callbacks of their own.
 */
using System.Numerics;
using Brannock.Gesture;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class GestureTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly SceneObject field;
    private readonly GestureManager manager;

    public GestureTests()
    {
        game.Make("TestEngine");
        field = game.Make("TestField");
        manager = field.GetComponentBelow<GestureManager>()!;
        game.Run();
        // The notes are static, so those of an earlier test would otherwise turn up in this one.
        GestureEar.Take();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Places are pixels from the middle of the window; there lies the thing, and the one without the tag beside it.</summary>
    [Theory]
    [InlineData("down 0 0 | wait 1.1 | up 0 0", "drag Began, long tap Began, drag Ended, long tap Ended")]
    [InlineData("down 0 0 | wait 0.2 | move 900 0 | wait 0.1 | up 900 0", "drag Began, drag Ended")]
    [InlineData("down 0 0, up 0 0 | wait 0.5", "tap Ended")]
    [InlineData("down 0 0, up 0 0 | down 0 0, up 0 0 | wait 0.5", "double tap Ended")]
    [InlineData("wheel 0 0 1 | wait 1", "pinch Began, pinch Ended")]
    [InlineData("down -110 0 | move 0 0 | up 0 0", "swipe Ended")]
    [InlineData("down 340 0 | wait 2 | move 0 0 | wait 0.1 | up 0 0", "long tap Ended")]
    [InlineData("down 340 0 | wait 1.1 | up 340 0", "")]
    public void GesturesGoToWhatLiesUnderTheFinger(string hand, string expected)
    {
        // A drag stays with the object on which it began, even when let go at 900. A long tap goes
        // to what lies under the finger at the time: pressed at 340 and moved to 0, the thing
        // hears the end without a beginning.
        game.Play(hand);
        // Just the name of the expected thing is taken out, so a gesture heard by another object
        // would still show.
        Assert.Equal(expected, GestureEar.Take().Replace("InSpace ", ""));
    }

    [Fact]
    public void WhatIsOnACanvasComesFirstThenFlatThings()
    {
        field.Find("Flat")!.SetActive(true);
        field.Find("OnCanvas")!.SetActive(true);
        game.Play("down 0 0, up 0 0 | wait 0.5");
        // The three lie in the same place. Switching off one kind of search after the other lets
        // the tap through to the next object behind.
        manager.RayUIEnabled = false;
        game.Play("down 0 0, up 0 0 | wait 0.5");
        manager.RayHit2dEnabled = false;
        game.Play("down 0 0, up 0 0 | wait 0.5");
        Assert.Equal("OnCanvas tap Ended, Flat tap Ended, InSpace tap Ended", GestureEar.Take());
    }

    [Fact]
    public void AnObjectMayKeepTheTouchFromTheUIOrRefuseIt()
    {
        var pointer = Stage.Current.Service<PointerSystem>();
        game.Play("down 0 0 | wait 0.2");
        // While an object has the touch, the UI gets no pointer input; letting go must give it
        // back.
        Assert.False(pointer.IsEnabled);
        game.Play("up 0 0 | wait 0.5");
        Assert.True(pointer.IsEnabled);
        GestureEar.Take();

        field.Find("InSpace")!.GetComponent<GestureEar>()!.Refuses = true;
        game.Play("down 0 0 | wait 0.2");
        Assert.True(pointer.IsEnabled);
        game.Play("up 0 0");
        // A refusing object leaves the UI its input and hears no beginning, but the end still
        // reaches it.
        Assert.Equal("InSpace drag Ended", GestureEar.Take());

        field.Find("InSpace")!.GetComponent<GestureEar>()!.Refuses = false;
        game.Play("down 0 0 | wait 0.2");
        // The manager goes down with the field in the middle of a touch. Were the pointer not
        // enabled again, the UI would stay dead.
        field.Destroy();
        game.Run();
        game.Run();
        Assert.True(pointer.IsEnabled);
    }

    [Fact]
    public void AnObjectsOwnGesturesEndWithIt()
    {
        var heard = new List<string>();
        var owner = new SceneObject("Owner");
        var tap = GestureUnitFacotry.TapFacotry((gesture, touches) => heard.Add($"{gesture.State} {touches.Count}"), owner, null, null, true, 1);
        var shake = GestureUnitFacotry.ShakeFacotry((now, before) => heard.Add($"{before.Y} {now.Y}"), owner);
        // A unit already in the list is not added twice, and the answer says so.
        Assert.Equal((true, false, true), (manager.AddUnit(tap), manager.AddUnit(tap), manager.AddUnit(shake)));
        // A shake is a reversal from one frame to the next: Y from 1 to -1 counts, the quarter
        // turns after it do not.
        foreach (var acceleration in (Vector3[])[new(0, 1, 0), new(0, -1, 0), new(1, 0, 0), new(0, 1, 0)])
        {
            ShakeGestureRecognizer.DeviceAcceleration = acceleration;
            game.Run();
        }

        game.Play("down 200 200, up 200 200");
        Assert.Equal(["1 -1", "Ended 1"], heard);

        owner.Destroy();
        // Static as well, so it is set back lest it reach other tests.
        ShakeGestureRecognizer.DeviceAcceleration = default;
        game.Run();
        Assert.Empty(manager.GestureUnitList);
        game.Play("down 200 200, up 200 200");
        // Still the shake and the first tap: the second tap finds no unit, since the owner took
        // both along.
        Assert.Equal(2, heard.Count);
    }
}
