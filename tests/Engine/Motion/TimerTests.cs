/*
 * Checks when timers and R3 streams fire in relation to the stage's frames. Time is stepped by
 * hand: a helper moves it on by 0.1 seconds before each frame and returns what fired, in order.
 * Callbacks write into a shared list, which the helper clears first.
 */
using R3;
using Xunit;

namespace Engine.Tests;

public class TimerTests
{
    private readonly SteppedTime time = new();
    private readonly Stage stage;
    private readonly List<string> fired = [];

    public TimerTests()
    {
        stage = new Stage(time);
    }

    [Fact]
    public void TimersFireInTheOrderOfTheirTimes()
    {
        // Within a frame, the due time decides and not the order of making. In the second frame,
        // 0.15 comes before the tick at 0.2; in the third, 0.25 before the one at 0.3.
        Timer.After(0.25, () => fired.Add("late"));
        Timer.After(0.15, () => fired.Add("early"));
        Timer.Every(0.1, () => fired.Add("tick"));
        Timer.After(0, () => fired.Add("next"));
        Assert.Equal("", Frames(0));
        Assert.Equal("next tick", Frames(1));
        Assert.Equal("early tick", Frames(1));
        Assert.Equal("late tick", Frames(1));
        Assert.Equal("tick tick", Frames(2));
    }

    [Fact]
    public void WhatIsMadeOrEndedByATimerIsInTime()
    {
        Timer? other = null;
        Timer.After(0.1, () =>
        {
            fired.Add("a");
            // Both are due in the same frame, so disposing must work even on a timer whose turn is
            // about to come.
            other!.Dispose();
            // A timer without delay made inside a callback waits for the next frame. The same
            // holds for a repeating one with interval 0, which fires once a frame and not
            // endlessly.
            Timer.After(0, () => fired.Add("b"));
        });
        other = Timer.After(0.1, () => fired.Add("never"));
        Timer? ticks = null;
        ticks = Timer.Every(0, () =>
        {
            fired.Add("t");
            // Frames clears the list, so the fourth "t" of the last run ends the timer and two of
            // the six frames stay silent.
            if (fired.Count > 3)
                ticks!.Dispose();
        });
        Assert.Equal("t a", Frames(1));
        Assert.Equal("t b", Frames(1));
        Assert.Equal("t t t t", Frames(6));
    }

    [Fact]
    public void AStandstillStopsGameTimeButNotRealTime()
    {
        stage.Clock.Scale = 0;
        Timer.After(0.2, () => fired.Add("game"));
        Timer.After(0.2, () => fired.Add("real"), realTime: true);
        Assert.Equal("real", Frames(5));
        stage.Clock.Scale = 1;
        // No game time passed while the scale was 0, so the full 0.2 seconds are still to come.
        Assert.Equal("game", Frames(2));
    }

    [Fact]
    public void TimersAndSubscriptionsEndWithTheirOwnerFromTheCallOn()
    {
        var owner = new SceneObject("Owner").AddComponent<Owner>();
        var value = new ObservableValue<int>(0);
        // Skip(1) drops the current value, which is delivered on subscribing.
        value.Skip(1).Subscribe(v => fired.Add($"v{v}")).AddTo(owner);
        Timer.After(0.1, () => fired.Add("timer"), owner);
        Observable.EveryUpdate().Subscribe(_ => fired.Add("stream")).AddTo(owner);
        value.Value = 1;
        owner.SceneObject.Destroy();
        value.Value = 2;
        // Adding to an owner that is already destroyed must end the subscription at once. No frame
        // has run since Destroy, so the call itself counts.
        value.Skip(1).Subscribe(v => fired.Add($"w{v}")).AddTo(owner);
        value.Value = 3;
        Assert.Equal(["v1"], fired);
        Assert.Equal("", Frames(3));
    }

    [Fact]
    public void StreamsFollowTheStage()
    {
        Observable.EveryUpdate().Take(3).Subscribe(_ => fired.Add("every"));
        Observable.NextFrame().Subscribe(_ => fired.Add("next"));
        // Both streams begin with the next frame; Take ends the first after three of the five.
        Assert.Equal("every next every every", Frames(5));
    }

    private string Frames(int count)
    {
        fired.Clear();
        for (var i = 0; i < count; i++)
        {
            // Time moves before the frame, so the first frame already sees 0.1 seconds.
            time.Advance(TimeSpan.FromSeconds(0.1));
            stage.Frame();
        }

        return string.Join(' ', fired);
    }

    private sealed class Owner : Component;
}
