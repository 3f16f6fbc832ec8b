/*
 * Checks tweens and sequences frame by frame: their values, the order of their callbacks, and how
 * they end. Most tests animate the one value of a holder component and read it after each stepped
 * frame. Callbacks leave short marks in a shared list, which is read and emptied to compare whole
 * courses as text. A frame runs before time moves on, so a tween made at the start of a test shows
 * its first value in the first frame.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class TweenTests
{
    private readonly SteppedTime time = new();
    private readonly Stage stage;
    private readonly Holder holder;
    private readonly List<string> calls = [];

    public TweenTests()
    {
        stage = new Stage(time);
        holder = new SceneObject("Holder").AddComponent<Holder>();
    }

    /// <summary>The value after each frame of 0.1 seconds, the frame in which the tween is made first.</summary>
    [Theory]
    [InlineData("", "0 2.5 5 7.5 10 10")]
    [InlineData("delay", "0 0 0 2.5 5 7.5 10 10")]
    [InlineData("twice", "0 2.5 5 7.5 0 2.5 5 7.5 10 10")]
    [InlineData("there and back", "0 2.5 5 7.5 10 7.5 5 2.5 0 0")]
    [InlineData("for ever", "0 2.5 5 7.5 0 2.5 5 7.5 0 2.5")]
    [InlineData("snapped", "0 2 5 8 10 10")]
    [InlineData("quad out", "0 4.375 7.5 9.375 10 10")]
    [InlineData("quart in", "0 0.039 0.625 3.164 10")]
    [InlineData("expo out", "0 8.232 9.688 9.945 10")]
    [InlineData("sine in out", "0 1.464 5 8.536 10")]
    public void ATweenTakesItsCourse(string kind, string expected)
    {
        // Linear from 0 to 10 in 0.4 seconds makes 2.5 a frame. A repeated pass shows its start
        // instead of its end (7.5, then 0), while one that turns back does show the 10. Snapping
        // rounds halves to the even number: 2.5 gives 2 and 7.5 gives 8. Quad out at a quarter of
        // the time is 1 - 0.75 * 0.75 = 0.4375 of the way.
        var tween = To(10, 0.4f);
        _ = kind switch
        {
            "delay" => tween.Delayed(0.2f),
            "twice" => tween.Looped(2),
            "there and back" => tween.BackAndForth(2),
            "for ever" => tween.Looped(),
            "snapped" => tween.Snapped(),
            "quad out" => tween.Eased(Ease.QuadOut),
            "quart in" => tween.Eased(Ease.QuartIn),
            "expo out" => tween.Eased(Ease.ExpoOut),
            "sine in out" => tween.Eased(Ease.SineInOut),
            _ => tween,
        };
        // One frame for each expected value. The query is lazy, so the frames run while the values
        // are joined.
        var values = expected.Split(' ').Select(_ => Frame());
        Assert.Equal(expected, string.Join(' ', values));
    }

    [Fact]
    public void CallbacksComeOnceEachAlsoForWhatTakesNoTime()
    {
        Follow(To(1, 0.2f), "a");
        Follow(To(2, 0), "b");
        Follow(new Sequence(), "c");
        Frame();
        // A tween of no length and an empty sequence still get a step and an end, both in their
        // first frame.
        Assert.Equal("a. b. b| c. c|", Calls());
        Frames(4);
        Assert.Equal("a. a. a|", Calls());
    }

    [Fact]
    public void TheNewestTweenHasTheLastWord()
    {
        To(100, 1);
        // At 0.1 seconds both write, 10 and then -10, and the later one stands. At 0.2 the short
        // one is over and the long one shows through with 20.
        To(-10, 0.1f);
        Frame();
        Assert.Equal("-10", Frame());
        Assert.Equal("20", Frame());
    }

    [Fact]
    public void CompletingAndKillingAnswerAtOnce()
    {
        var completed = Follow(To(5, 1), "a");
        var killed = Follow(To(6, 1), "b");
        var both = Follow(To(7, 1), "c");
        completed.Complete();
        // A second Complete must do nothing, and neither must one after Kill.
        completed.Complete();
        Assert.Equal("a. a|", Calls());
        Assert.Equal(5, holder.Value);
        killed.Kill();
        killed.Complete();
        Assert.Equal("bx", Calls());
        // Killing with completion sets the last value and tells step and end, but not kill.
        both.Kill(complete: true);
        Assert.Equal("c. c|", Calls());
        Assert.Equal(7, holder.Value);

        var again = To(0, 1);
        // Completing makes a step itself, so this callback calls into its own tween; the end must
        // still come just once.
        again.OnStep(() => again.Complete()).OnEnd(() => calls.Add("end"));
        Frames(3);
        Assert.Equal("end", Calls());
    }

    [Fact]
    public void TweensEndSilentlyWithTheirTargetOrOwner()
    {
        var other = new SceneObject("Other").AddComponent<Holder>();
        Follow(To(1, 0.1f), "a");
        // With its only tween gone, the sequence ends as well, and its call is never made.
        Follow(new Sequence().Then(To(1, 0.1f)).ThenCall(() => calls.Add("call")), "b");
        Follow(holder.Transform.MoveTo(Vector3.One, 0.1f), "c");
        // The target lives on, but the owner is destroyed, and that is enough to end it.
        Follow(Tween.To(other, o => o.Value, (o, v) => o.Value = v, 3, 0.1f).OwnedBy(holder), "d");
        // One part has lost its target and the other has not, so this sequence runs to its end.
        var last = Follow(new Sequence().Then(To(1, 0.1f)).With(Tween.To(other, o => o.Value, (o, v) => o.Value = v, 3, 0.1f)), "e");
        holder.SceneObject.Destroy();
        Frames(3);
        Assert.Equal("e. e. e|", Calls());
        Assert.False(last.IsPlaying);
        Assert.Equal(3, other.Value);
    }

    [Fact]
    public void AllTweensOfATargetCanBeKilled()
    {
        var other = new SceneObject("Other").AddComponent<Holder>();
        Follow(To(1, 1), "a");
        Follow(holder.Transform.ScaleTo(2, 1), "b");
        Follow(new Sequence().Then(To(1, 0.5f)).ThenWait(1), "c");
        Follow(Tween.To(other, o => o.Value, (o, v) => o.Value = v, 3, 0.1f), "d");
        Tween.KillAll(holder);
        // The holder component is the target of "a" and of a part of "c", which takes the whole
        // sequence along. The target of "b" is the transform, so it goes on until the scene object
        // is named, which covers its components.
        Assert.Equal("ax cx", Calls());
        Tween.KillAll(holder.SceneObject, complete: true);
        Assert.Equal("b. b|", Calls());
    }

    [Fact]
    public void ASequenceRunsItsPartsInTheirTimes()
    {
        var sequence = new Sequence()
            .Then(Follow(To(4, 0.2f), "a"))
            .ThenCall(() => calls.Add("call"))
            .ThenWait(0.1f)
            .Then(Follow(To(0, 0.2f), "b"))
            .With(Follow(holder.Transform.ScaleTo(3, 0.1f), "c"));
        // At places a part at a fixed time, and WaitFirst then moves everything back by 0.1. So a
        // runs from 0.1 to 0.3, d from 0.1 to 0.2, the call comes at 0.3, b runs from 0.4 to 0.6
        // and c from 0.4 to 0.5.
        sequence.At(0, Follow(holder.Transform.MoveTo(Vector3.UnitX, 0.1f), "d")).WaitFirst(0.1f);
        sequence.OnEnd(() => calls.Add("end"));
        Assert.Equal("0 0 2 4 4 2 0", string.Join(' ', Enumerable.Range(0, 7).Select(_ => Frame())));
        Assert.Equal("a. d. a. d. d| a. a| call b. c. b. c. c| b. b| end", Calls());
    }

    [Fact]
    public void ALoopingSequenceStartsFromItsFirstValues()
    {
        new Sequence().Then(To(4, 0.2f)).ThenWait(0.1f).ThenCall(() => calls.Add("call")).Looped();
        // A pass lasts 0.3 seconds. At 0.3 and 0.6 the call at its end is made and the value is
        // back at 0 in the same frame.
        Assert.Equal("0 2 4 0 2 4 0 2", string.Join(' ', Enumerable.Range(0, 8).Select(_ => Frame())));
        Assert.Equal("call call", Calls());
        // The endless sequence would go on writing the value that the next one uses.
        Tween.KillAll(holder);

        holder.Value = 0;
        new Sequence().Then(To(4, 0.2f)).Then(To(10, 0.2f)).BackAndForth();
        // Time has moved on since the last frame, so the first frame here already shows 2. The
        // second part starts from the 4 the first one leaves, and the way back runs through both
        // in reverse.
        Assert.Equal("2 4 7 10 7 4 2 0 2", string.Join(' ', Enumerable.Range(0, 9).Select(_ => Frame())));
    }

    [Fact]
    public void CompletingASequenceEndsAnEndlessPartAfterItsPass()
    {
        var endless = new Sequence().Then(Follow(To(4, 0.2f), "a")).Looped();
        // An endless part has no last moment, so completing takes it to the end of its current
        // pass, at 4.
        new Sequence().Then(endless).OnEnd(() => calls.Add("end")).Complete();
        Assert.Equal("a. a| end", Calls());
        Assert.Equal(4, holder.Value);
    }

    [Theory]
    [InlineData(true, "a. a| call b. b| end")]
    [InlineData(false, "ax bx killed")]
    public void ThePartsOfASequenceShareItsEarlyEnd(bool complete, string expected)
    {
        var sequence = new Sequence().Then(Follow(To(1, 1), "a")).ThenCall(() => calls.Add("call")).Then(Follow(To(2, 1), "b"));
        sequence.OnEnd(() => calls.Add("end")).OnKill(() => calls.Add("killed"));
        // Completing runs through the parts in order, call included, and leaves the last value, 2.
        // Plain killing tells the parts first, then the sequence, and makes no call.
        sequence.Kill(complete);
        Assert.Equal(expected, Calls());
        Assert.Equal(complete ? 2 : 0, holder.Value);
    }

    [Fact]
    public void CallbacksMayEndWhatTheyBelongTo()
    {
        var killed = new Sequence();
        // The part's callback kills the sequence that is just being killed. The other part and the
        // sequence must still be told, once each.
        killed.Then(To(1, 1).OnKill(() => killed.Kill())).Then(Follow(To(2, 1), "a")).OnKill(() => calls.Add("killed"));
        killed.Kill();
        Assert.Equal("ax killed", Calls());

        var completed = new Sequence();
        // Completing from the end of the first part skips the wait of 5 seconds and finishes the
        // last part in the same frame.
        completed.Then(To(1, 0.1f).OnEnd(completed.Complete)).ThenWait(5).Then(Follow(To(2, 1), "b")).OnEnd(() => calls.Add("end"));
        Frames(2);
        Assert.Equal("b. b| end", Calls());

        // The first frame already brings this tween to its end, but its step destroys the target,
        // so neither an end nor a kill may follow.
        Follow(To(3, 0.1f), "c").OnStep(() => holder.SceneObject.Destroy());
        Frames(2);
        Assert.Equal("c.", Calls());
    }

    [Fact]
    public void PlacesTurnsAndPaths()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalPosition = new Vector3(5, 0, 0);
        holder.SceneObject.SetParent(parent);
        var at = holder.Transform;
        at.MoveTo(new Vector3(1, 2, 0), 0).Complete();
        // MoveTo takes a place in the world: 1 there is -4 below a parent at 5.
        Assert.Equal(new Vector3(-4, 2, 0), at.LocalPosition);

        at.LocalAngles = new Vector3(0, 0, 350);
        at.RotateLocalTo(new Vector3(0, 0, 10), 0.2f).Eased(Ease.Linear);
        Frames(2);
        // From 350 to 10 the short way leads over 0, which is the half reached here; the long way
        // would be at 180. The remainder makes 0 and 360 alike.
        Assert.Equal(0, Math.Abs(MathF.IEEERemainder(at.LocalAngles.Z, 360)), 0.01);

        at.Position = Vector3.Zero;
        at.MoveThrough([new Vector3(1, 1, 0), new Vector3(2, 0, 0)], 0.4f);
        // Both legs are equally long, so half the time leads to the first point.
        Frames(2);
        Assert.Equal(1, at.Position.X, 0.01);
        Assert.Equal(1, at.Position.Y, 0.01);
        Frames(2);
        Assert.Equal(new Vector3(2, 0, 0), at.Position);
    }

    [Fact]
    public void ARunningTweenMakesNoGarbage()
    {
        // These last far longer than the test, so none ends while memory is counted.
        for (var i = 0; i < 100; i++)
            holder.Transform.MoveTo(Vector3.One, 1000).BackAndForth();
        new Sequence().Then(To(1, 1)).ThenWait(1).Looped();
        Timer.After(1000, () => { });
        // Lets what is allocated only at the start happen before the count.
        Frames(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++)
            stage.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The holder is passed as the target and not captured, which is what ties the tween to its
    /// life and to KillAll.
    /// </summary>
    private Tween To(float value, float seconds) => Tween.To(holder, h => h.Value, (h, v) => h.Value = v, value, seconds).Eased(Ease.Linear);

    /// <summary>
    /// Marks a step with a dot, an end with a bar and a kill with an x. It returns the tween, so
    /// that it can go straight into a sequence. A tween that ends silently leaves no bar and no x.
    /// </summary>
    private Tween Follow(Tween tween, string name) => tween
        .OnStep(() => calls.Add(name + "."))
        .OnEnd(() => calls.Add(name + "|"))
        .OnKill(() => calls.Add(name + "x"));

    /// <summary>
    /// Empties the list, so each check sees only what came since the last one.
    /// </summary>
    private string Calls()
    {
        var all = string.Join(' ', calls);
        calls.Clear();
        return all;
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Frame();
    }

    private string Frame()
    {
        stage.Frame();
        // Moves time after the frame, so 0.1 seconds are already waiting for whatever is made
        // next.
        time.Advance(TimeSpan.FromSeconds(0.1));
        return FormattableString.Invariant($"{holder.Value:0.###}");
    }

    private sealed class Holder : Component
    {
        public float Value { get; set; }
    }
}
