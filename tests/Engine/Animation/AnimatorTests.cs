/*
 * Steps an Animator through a small door animation in frames of 0.1 seconds and checks its states,
 * moved values, calls and reported mistakes. The constructor builds a door with a nested wing and
 * hands the animator the asset from Door(). Tests then set triggers, flags and numbers, run Frame
 * or Frames, and read the outcome. Part sits on both objects: on the wing its members are moved by
 * tracks, on the door its methods are called by states and noted for Heard().
 */
using System.Collections;
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class AnimatorTests
{
    /// <summary>
    /// xUnit makes a new instance for each test and each InlineData row, so clock, stage and door
    /// start afresh.
    /// </summary>
    private readonly SteppedTime time = new();
    private readonly Stage stage;
    private readonly SceneObject root;
    private readonly Part part;
    private readonly Animator animator;

    public AnimatorTests()
    {
        stage = new Stage(time);
        root = new SceneObject("Door");
        part = root.AddComponent<Part>();
        // Wing lies two levels below the root, so the track paths "Wing" and "Frame/Wing" both
        // have to reach it.
        new SceneObject("Wing", new SceneObject("Frame", root)).AddComponent<Part>();
        animator = root.AddComponent<Animator>();
        animator.Asset = Door();
    }

    /// <summary>The state after each frame of 0.1 seconds; each word of a script is done before one frame, "-" is nothing.</summary>
    [Theory]
    [InlineData("- - -", "Shut Shut Shut")]
    [InlineData("Open - - - -", "Opening Opening Ajar Ajar Ajar")]
    [InlineData("Open Close - -", "Opening Opening Shut Shut")]
    [InlineData("+Locked Open -Locked -", "Shut Shut Opening Ajar")]
    [InlineData("Open - - Index=2 Index=2 Index=0", "Opening Opening Ajar Second Second Shut")]
    [InlineData("Index=2 - Index=1 Kick Kick -", "Second Second Second Kicked Kicked Kicked")]
    public void StatesFollowTriggersFlagsAndNumbers(string script, string expected)
    {
        // In "+Locked Open -Locked -" the trigger stays pending while the flag bars the way, and
        // takes effect in the third frame. That frame already moves Opening to 0.1, so the fourth
        // reaches its length of 0.2 and gives Ajar. An Open set before the very first frame shows
        // Opening at time 0 there, which is why "Open - -" needs one frame more.
        var states = new List<string>();
        foreach (var word in script.Split(' '))
        {
            // A word with "=" sets a number and a leading sign sets or clears a flag. The length
            // check keeps a bare "-" from being read as a flag without a name.
            if (word.Contains('='))
                animator.SetNumber(word[..word.IndexOf('=')], int.Parse(word[(word.IndexOf('=') + 1)..]));
            else if (word[0] is '+' or '-' && word.Length > 1)
                animator.SetFlag(word[1..], word[0] == '+');
            else if (word != "-")
                animator.SetTrigger(word);
            Frame();
            states.Add(animator.Current().Name);
        }

        Assert.Equal(expected, string.Join(' ', states));
    }

    [Fact]
    public void AMoveMayBeginWhereverThingsAre()
    {
        var place = root.Find("Wing")!.Transform;
        // Uses up the first frame, so that the Kick below is already 0.1 seconds along in its own
        // first frame.
        Frame();
        foreach (var start in (float[])[5, -1])
        {
            place.AnchoredPosition = new Vector2(start, 2);
            animator.SetTrigger("Kick");
            Frame();
            // The first key of Kicked is empty, so the move starts from the present X: (5 + 9) / 2
            // = 7, and in the second round (-1 + 9) / 2 = 4. That round also needs Kick to restart
            // Kicked from within itself. Y stays 2 because the track names X alone.
            Assert.Equal(new Vector2((start + 9) / 2, 2), place.AnchoredPosition);
            Frame();
            Assert.Equal(new Vector2(9, 2), place.AnchoredPosition);
        }
    }

    [Fact]
    public void ATriggerSetAtTheEndOfAFrameCountsBeforeTheNext()
    {
        string? seen = null;
        IEnumerator Steps()
        {
            yield return Wait.EndOfFrame;
            animator.SetTrigger("Open");
            yield return null;
            // Runs in the second frame, so the transition must have been taken before tasks resume
            // in that frame.
            seen = animator.Current().Name;
        }

        part.StartTask(Steps());
        Frame();
        Frame();
        Assert.Equal("Opening", seen);
    }

    [Fact]
    public void KeysMoveWhateverTemplatesFill()
    {
        var wing = root.Find("Wing")!;
        var moved = wing.GetComponent<Part>()!;
        animator.SetTrigger("Open");
        Frame();
        Assert.Equal((0, false, true), (wing.Transform.LocalScale.X, moved.IsUsable, wing.ActiveSelf));
        Frame();
        // A key with one number fills all three parts of the scale.
        Assert.Equal(new Vector3(0.5f, 0.5f, 0.5f), wing.Transform.LocalScale);
        // Two tracks write this colour: halfway from red to yellow is (1, 0.5, 0), and the later
        // track for A puts its own 0.25 over the alpha.
        Assert.Equal(new Color(1, 0.5f, 0, 0.25f), moved.Color);
        // QuadOut halfway is 1 - 0.5 * 0.5 = 0.75, while the linear count is 5. A bool has no
        // middle and keeps its old value until the next key.
        Assert.Equal((5, 0.75f, false), (moved.Count, wing.Transform.AnchoredPosition.X, moved.IsUsable));
        Frame();
        Assert.Equal((10, true, false), (moved.Count, moved.IsUsable, wing.ActiveSelf));

        // An end that is held leaves the values to others.
        moved.Count = 3;
        Frame();
        Assert.Equal(3, moved.Count);
    }

    [Fact]
    public void CallsComeOnceAPassWithWhatTheyCarry()
    {
        animator.SetTrigger("Open");
        Frames(4);
        // Creak falls at 0, Say and CountTo at 0.1 in the order they are listed, Done at 0.2; the
        // fourth frame is spent in Ajar and adds nothing.
        Assert.Equal("Creak Say:hello Count:3 Done", part.Heard());
        // Keeps the "Index<1" way to Shut closed while Second loops.
        animator.SetNumber("Index", 1);
        animator.Play("Second");
        Frames(5);
        // Five frames are 0.5 seconds, or 2.5 passes of 0.2, so passes begin at 0, 0.2 and 0.4.
        Assert.Equal("Tick Tick Tick", part.Heard());
        // The time is a share of the length. Two frames lead from 0.75 over 1.25 to 1.75, so one
        // new pass begins; the jump itself calls nothing.
        animator.SetTime(0.75f);
        Frames(2);
        Assert.Equal("Tick", part.Heard());
    }

    [Fact]
    public void ACallMayChangeTheState()
    {
        part.OnSay = () => animator.Play("Second");
        animator.SetTrigger("Open");
        Frames(2);
        // CountTo is due at the same moment as Say but is dropped, because Say has already left
        // the state.
        Assert.Equal("Creak Say:hello", part.Heard());
        Assert.Equal("Second", animator.Current().Name);

        part.OnSay = () => root.Destroy();
        animator.Play("Opening");
        Frames(4);
        Assert.Equal("Creak Say:hello", part.Heard());
    }

    [Fact]
    public void TimeRunsOnPastTheEndAndCanBeHeld()
    {
        animator.Play("Kicked");
        Frames(3);
        // Time counts in lengths of the state: 0.3 / 0.2 = 1.5. It runs past 1 even though Kicked
        // does not loop.
        Assert.Equal(1.5f, animator.Current().Time, 0.001);
        Assert.True(animator.Current().HasTag("End"));

        animator.Speed = 0;
        Frames(3);
        Assert.Equal(1.5f, animator.Current().Time, 0.001);
        animator.Speed = 3;
        animator.SetTime(0.9f);
        Assert.Equal(0.9f, animator.Current().Time, 0.001);
        Frame();
        // At speed 3 a frame adds 0.1 * 3 / 0.2 = 1.5 to the 0.9 set above.
        Assert.Equal(2.4f, animator.Current().Time, 0.001);
    }

    [Fact]
    public void ObjectsStartAnewWhenSwitchedOnButAnAnimatorAloneHoldsItsPose()
    {
        animator.SetTrigger("Open");
        Frames(2);
        animator.Enabled = false;
        Frames(3);
        animator.Enabled = true;
        Assert.Equal("Opening", animator.Current().Name);
        root.SetActive(false);
        root.SetActive(true);
        Assert.Equal("Shut", animator.Current().Name);
        // A new asset takes effect without a frame, and a layer that names no default begins in
        // its first state.
        animator.Asset = new AnimationAsset { Layers = { new AnimationLayer { States = { new AnimationState { Name = "Other" } } } } };
        Assert.Equal("Other", animator.Current().Name);
    }

    [Fact]
    public void MistakesAreFoundBeforeAnythingRuns()
    {
        // Door() holds a transition to a state that does not exist, for this check.
        Assert.Equal(["there is no state \"Nowhere\""], animator.FindMistakes());
        var state = new AnimationState { Name = "Bad", Calls = { new AnimationCall { Method = "Say" }, new AnimationCall { Method = "CountTo", Argument = "x" } } };
        foreach (var path in new[] { "Nobody.Color", "Wing.Nothing", "Wing.Color.Q", "Wing.Color" })
            state.Tracks.Add(new AnimationTrack { Path = path, Keys = { new AnimationKey { Value = "red" } } });
        animator.Asset = new AnimationAsset { Layers = { new AnimationLayer { States = { state } } } };
        var mistakes = animator.FindMistakes();
        // Two calls with a missing or unreadable argument, four tracks with a bad path or value,
        // and Done, which Part announces but no state calls any more.
        Assert.Equal(7, mistakes.Count);
        Assert.Contains(mistakes, mistake => mistake.Contains("Done"));
    }

    [Fact]
    public void ARunningAnimatorMakesNoGarbage()
    {
        animator.Play("Swing");
        // Runs ahead so that whatever is made once, on first use, is not counted below.
        Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++)
        {
            stage.Frame();
            Assert.False(animator.Current().HasTag("End"));
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The transitions of the layer apply from whichever state is current, those of a state from
    /// that state alone. All words of a condition must hold, "!" negates one, and "Index=2 !Kick"
    /// lets Kick win over Second. In Opening the way for Close stands before the one to Ajar, so a
    /// pending Close wins at the end.
    /// </summary>
    private static AnimationAsset Door() => new()
    {
        Name = "Door",
        Layers =
        {
            new AnimationLayer
            {
                Default = "Shut",
                States =
                {
                    new AnimationState { Name = "Shut", Transitions = { Way("Opening", "Open !Locked"), Way("Nowhere", "Leave") } },
                    new AnimationState
                    {
                        Name = "Opening",
                        Length = 0.2f,
                        Tracks =
                        {
                            Track("Frame/Wing.LocalScale", "0", "1"),
                            Track("Wing.Color", "#ff0000", "#ffff00"),
                            Track("Wing.Color.A", "0", "0.5"),
                            Track("Wing.count", "0", "10"),
                            Track("Wing.IsUsable", "false", "true"),
                            Track("Wing.AnchoredPosition.X", "0", "1", Ease.QuadOut),
                            Track("Wing.Active", "true", "false"),
                        },
                        Calls =
                        {
                            new AnimationCall { Method = "Creak" },
                            new AnimationCall { Time = 0.1f, Method = "Say", Argument = "hello" },
                            new AnimationCall { Time = 0.1f, Method = "CountTo", Argument = "3" },
                            new AnimationCall { Time = 0.2f, Method = "Done" },
                        },
                        Transitions = { new AnimationTransition { To = "Shut", When = "Close", AtEnd = true }, new AnimationTransition { To = "Ajar", AtEnd = true } },
                    },
                    new AnimationState { Name = "Ajar" },
                    new AnimationState { Name = "Second", Length = 0.2f, Loop = true, Calls = { new AnimationCall { Method = "Tick" } }, Transitions = { Way("Shut", "Index<1") } },
                    new AnimationState { Name = "Kicked", Length = 0.2f, Tags = { "End" }, Tracks = { Track("Wing.AnchoredPosition.X", "", "9") } },
                    new AnimationState { Name = "Swing", Length = 1, Loop = true, Tracks = { Track("Wing.LocalAngles", "0 0 0", "0 90 0") }, Transitions = { Way("Shut", "Stop") } },
                },
                Transitions = { Way("Second", "Index=2 !Kick"), Way("Kicked", "Kick") },
            },
        },
    };

    private static AnimationTransition Way(string to, string when) => new() { To = to, When = when };

    /// <summary>
    /// The first key has no time and stands at 0; the ease belongs to the second key and shapes the
    /// way towards it. An empty "from" starts at the value found.
    /// </summary>
    private static AnimationTrack Track(string path, string from, string to, Ease ease = Ease.Linear) => new()
    {
        Path = path,
        Keys = { new AnimationKey { Value = from }, new AnimationKey { Time = 0.2f, Value = to, Ease = ease } },
    };

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Frame();
    }

    private void Frame()
    {
        // The clock must move first, since the stage takes the length of its frame from it.
        time.Advance(TimeSpan.FromSeconds(0.1));
        stage.Frame();
    }

    /// <summary>
    /// Announces Done as a call this component expects, which lets FindMistakes report an asset
    /// that never makes it.
    /// </summary>
    [AnimationEvents(nameof(Done))]
    private sealed class Part : Component
    {
        private readonly List<string> heard = [];

        /// <summary>
        /// The track "Wing.count" reaches this private field by its name, so renaming it breaks the
        /// asset.
        /// </summary>
        [Fill]
        private int count;

        [Fill]
        public bool IsUsable;

        public Action? OnSay { get; set; }

        public int Count
        {
            get => count;
            set => count = value;
        }

        [Fill]
        public Color Color { get; set; }

        /// <summary>
        /// Empties the list as it reads, so each check sees just the calls made since the last one.
        /// </summary>
        public string Heard()
        {
            var all = string.Join(' ', heard);
            heard.Clear();
            return all;
        }

        /// <summary>
        /// The asset calls this and the methods below by name, though they are private; their names
        /// must match the Method texts in Door().
        /// </summary>
        private void Creak() => heard.Add("Creak");

        private void Tick() => heard.Add("Tick");

        private void Done() => heard.Add("Done");

        /// <summary>
        /// The asset carries the argument as text, "3", and it arrives here as a number.
        /// </summary>
        private void CountTo(int number) => heard.Add($"Count:{number}");

        private void Say(string text)
        {
            // Noted before OnSay runs, as that may change the state or destroy the object.
            heard.Add($"Say:{text}");
            OnSay?.Invoke();
        }
    }
}
