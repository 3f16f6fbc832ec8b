using Xunit;

namespace Engine.Tests;

/// <summary>A card of 200 x 200 in the middle that is a button, and the screen around it.</summary>
public class GestureTests
{
    private static readonly Dictionary<string, (Func<GestureTests, Gesture[]> Make, string Play, string Heard)> cases = new()
    {
        ["a tap"] = (_ => [new TapGesture()], "down 0 0 | up 3 0", "0 Ended, click"),
        ["a slow press is no tap"] = (_ => [new TapGesture()], "down 0 0 | wait 0.6 | up 0 0", "0 Failed, click"),
        ["a tap waits for a double tap"] = (
            _ =>
            {
                var twice = new TapGesture { Taps = 2 };
                return [new TapGesture { MustFailFirst = twice }, twice];
            },
            "down 0 0 | up 0 0 | wait 0.5 | down 0 0 | up 0 0 | down 0 0 | up 0 0",
            "0 EndPending, click, 1 Failed, 0 Ended, 0 EndPending, click, 1 Ended, 0 Failed, click"),
        ["a long press lasts while it is held, and its release does not click"] = (
            test => [new LongPressGesture { MinimumDuration = 0.5f, On = test.card }],
            "down 0 0 | wait 0.517 | wait 0.033 | up 90 0",
            "0 Began, 0 Executing, 0 Executing, 0 Executing, 0 Ended"),
        ["a short one fails, and the click is free"] = (
            test => [new LongPressGesture { On = test.card }], "down 0 0 | wait 0.2 | up 0 0", "0 Failed, click"),
        ["a press of no length begins at once and follows every move"] = (
            _ => [new LongPressGesture { MinimumDuration = 0 }],
            "down 0 0 | wait 0.017 | move 10 0, move 20 0 | up 20 0",
            "0 Began, 0 Executing, 0 Executing, 0 Executing, 0 Ended, click"),
        ["a finger that strays does not press"] = (_ => [new LongPressGesture()], "down 0 0 | move 100 0 | wait 1 | up 0 0", "0 Failed, click"),
        ["nor does one whose object the wheel moves away"] = (_ => [new LongPressGesture()], "down 0 0 | wheel 0 0 1 | wait 1 | up 0 0", "0 Failed, click"),
        ["only on its object, which things in front hide"] = (
            test => [new LongPressGesture { MinimumDuration = 0, On = test.card }, new LongPressGesture { MinimumDuration = 0, On = test.behind }],
            "down 0 0, up 0 0 | down 150 0, up 150 0 | down 300 0, up 300 0",
            "0 Began, 0 Ended, click, 1 Began, 1 Ended"),
        ["the game may let a touch through, or stop it"] = (
            test =>
            {
                test.Gestures.Captures = thing => thing == test.card ? false : thing == test.behind ? null : true;
                return [new TapGesture { On = test.behind }, new TapGesture()];
            },
            "down 0 0, up 0 0 | down 300 0, up 300 0",
            "0 Ended, 1 Ended, click"),
        ["a swipe"] = (
            _ => [new SwipeGesture { Direction = SwipeDirection.Left }, new SwipeGesture { DirectionThreshold = 2 }],
            "down 0 0 | move -50 20 | up -150 20 | down 0 0 | up 150 100 | down 0 0 | wait 2 | up 0 150",
            "0 Ended, 1 Ended, 0 Failed, 1 Failed, 0 Failed, 1 Failed"),
        ["what has done its work takes the touch from all others"] = (
            test =>
            {
                var hold = new LongPressGesture { MinimumDuration = 0.03f };
                hold.Updated.Add(_ => hold.TakeTouch());
                return [new LongPressGesture { MinimumDuration = 0.01f }, hold, new SwipeGesture()];
            },
            "down 0 0 | wait 0.033 | up 150 0",
            "0 Began, 0 Executing, 0 Failed, 2 Failed, 1 Began, 1 Executing, 1 Ended"),
        ["of two that share with nobody the first has the touch"] = (
            _ => [new LongPressGesture { MinimumDuration = 0.03f }, new LongPressGesture { MinimumDuration = 0.01f }, new LongPressGesture { MinimumDuration = 0.03f, RunsWithOthers = true }],
            "down 0 0 | wait 0.033 | up 0 0",
            "1 Began, 0 Failed, 1 Executing, 2 Began, 1 Ended, 2 Ended, click"),
    };

    private readonly ControlScreen screen = new();
    private readonly SceneObject behind;
    private readonly SceneObject card;

    public GestureTests()
    {
        screen.Make("Far", width: 700, height: 700).AddComponent<TouchArea>();
        behind = screen.Make("Behind", width: 400, height: 400);
        behind.AddComponent<TouchArea>();
        card = screen.Make("Card", width: 200, height: 200);
        card.AddComponent<TouchArea>();
        card.AddComponent<Button>().Clicked.Add(() => screen.Say("click"));
    }

    public static TheoryData<string> Names => [.. cases.Keys];

    private GestureSystem Gestures => screen.Stage.Service<GestureSystem>();

    [Theory]
    [MemberData(nameof(Names))]
    public void FromTheMouse(string name)
    {
        var gestures = cases[name].Make(this);
        foreach (var gesture in gestures)
        {
            gesture.RunsWithOthers |= !name.StartsWith("of two", StringComparison.Ordinal);
            gesture.Updated.Add(_ => screen.Say($"{Array.IndexOf(gestures, gesture)} {gesture.State}"));
            Gestures.Add(gesture);
        }

        screen.Play(cases[name].Play);
        Assert.Equal(cases[name].Heard, screen.Heard);
    }

    [Fact]
    public void TheWheelPinches()
    {
        var pinch = new PinchGesture { ZoomSpeed = 2 };
        var scale = 1f;
        pinch.Updated.Add(_ =>
        {
            Assert.Equal(2, pinch.Touches.Count);
            if (pinch.State == GestureState.Executing)
                scale *= pinch.ScaleMultiplier;
            else
                screen.Say($"{pinch.State}");
        });
        Gestures.Add(pinch);
        screen.Play("wheel 0 0 1 | wait 1");
        Assert.InRange(scale, 1.3f, 1.5f);
        screen.Play("wheel 0 0 -1 | wait 1");
        Assert.InRange(scale, 0.9f, 1);
        Assert.Equal("Began, Ended, Began, Ended", screen.Heard);
    }

    [Fact]
    public void AListenerMayEndIt()
    {
        var press = new LongPressGesture { MinimumDuration = 0 };
        var drag = new LongPressGesture { MinimumDuration = 0 };
        press.Updated.Add(_ =>
        {
            screen.Say($"press {press.State}");
            press.Reset();
        });
        drag.Updated.Add(_ =>
        {
            screen.Say($"drag {drag.State}");
            Gestures.Remove(drag);
        });
        Gestures.Add(press);
        Gestures.Add(drag);
        drag.RunsWithOthers = true;
        screen.Play("down 300 0 | wait 0.1 | move 310 0, up 310 0 | down 300 0");
        Assert.Equal("press Began, drag Began, press Began", screen.Heard);

        // What it is bound to is hidden under the finger.
        var bound = new LongPressGesture { MinimumDuration = 0, On = card, RunsWithOthers = true };
        Gestures.Add(bound);
        screen.Play("up 0 0 | down 0 0");
        card.SetActive(false);
        screen.Play("wait 0.1");
        Assert.Equal(GestureState.Failed, bound.State);
    }

    [Fact]
    public void AListenerMayRemoveTheNextAndTheRestHearTheTouch()
    {
        var first = new LongPressGesture { MinimumDuration = 0, RunsWithOthers = true };
        var removed = new TapGesture();
        var last = new TapGesture();
        first.Updated.Add(_ => Gestures.Remove(removed));
        last.Updated.Add(_ => screen.Say($"{last.State}"));
        Gestures.Add(first);
        Gestures.Add(removed);
        Gestures.Add(last);
        screen.Play("down 300 0 | up 300 0");
        Assert.Equal("Ended", screen.Heard);
    }
}
