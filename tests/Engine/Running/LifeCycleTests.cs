/*
 * Plays short scripts against a stage and compares what was heard, word for word and in order,
 * with an expected text. The table of cases pairs a title with a script and its transcript, and
 * the theory runs one case per title in a world of its own. World makes the stage, steps the clock
 * and keeps the transcript, while Probe components report their hooks to it. A script can hang a
 * reaction on a hook, which is how destroying, switching and replacing happen in the middle of the
 * engine's own work.
 */
using System.Collections;
using Xunit;

namespace Engine.Tests;

/// <summary>Objects that are destroyed, replaced or switched from inside their own hooks, events and tasks. Every case says in which order things are heard.</summary>
public class LifeCycleTests
{
    /// <summary>
    /// The key is the sentence shown as the test's name. Heard is the whole transcript, joined with
    /// ", ", so an extra, missing or misplaced entry fails the case.
    /// </summary>
    private static readonly Dictionary<string, (Action<World> Play, string Heard)> cases = new()
    {
        ["hooks come in order, parents first"] = (
            world =>
            {
                world.Make("A/B");
                world.Say("made");
                // The first frame starts both objects before it updates either; the second only
                // updates.
                world.Frame();
                world.Frame();
            },
            "A created, B created, A enabled, B enabled, made, A started, B started, A updated, B updated, A updated, B updated"),

        ["an inactive copy is created but starts only when it is switched on"] = (
            world =>
            {
                var template = SceneObject.CreateTemplate("A");
                template.AttachComponent(typeof(Probe));
                template.SetActive(false);
                var copy = template.Copy();
                world.Frame();
                copy.SetActive(true);
                world.Say("on");
                world.Frame();
                // Off and on again between two frames is heard at once, both ways, but the object
                // does not start a second time.
                copy.SetActive(false);
                copy.SetActive(true);
                world.Frame();
            },
            "A created, A enabled, on, A started, A updated, A disabled, A enabled, A updated"),

        ["a template inside a screen hears nothing; its copies do"] = (
            world =>
            {
                var screen = world.Make("A");
                var row = SceneObject.CreateTemplatePart("Row", screen, true);
                row.AttachComponent(typeof(Probe));
                row.SetActive(false);
                row.SetActive(true);
                world.Frame();
                // Finds just the screen's own probe; the one on the template row is left out.
                world.Say($"{screen.GetComponentsBelow<Probe>(true).Count}");
                row.Copy(screen);
                // The screen now holds the template row and a living copy of it. Only the living
                // one is heard in the new screen, so "Row created" comes once here.
                screen.Copy();
            },
            "A created, A enabled, A started, A updated, 1, Row created, Row enabled, A created, Row created, A enabled, Row enabled"),

        ["who destroys itself finishes its method, can read, but not write"] = (
            world =>
            {
                var a = world.Make("A/B");
                world.On("A updated", () =>
                {
                    a.Destroy();
                    a.Name = "Other";
                    a.SetActive(false);
                    // Right after Destroy the object counts as gone and equals null, and the stage
                    // no longer finds it, yet its children can still be read. The new name and the
                    // switching off had no effect: "A" is still the name, and "A disabled" comes
                    // only after this line. B, below it, gets no update any more.
                    world.Say($"{a.Exists()} {a == null} {a!.Find("B") is not null} {a.Name} {Stage.Current.Find("A") is null}");
                });
                world.Frame();
                world.Frame();
            },
            "A created, B created, A enabled, B enabled, A started, B started, A updated, False True True A True, A disabled, A destroyed, B disabled, B destroyed"),

        ["who destroys itself while being created never starts"] = (
            world =>
            {
                // Make has not returned yet when this hook runs, so the object is reached through
                // Last. B is never created, and A hears no "disabled" because it was never
                // enabled.
                world.On("A created", () => world.Last!.SceneObject.Destroy());
                world.Make("A/B");
                world.Frame();
            },
            "A created, A destroyed"),

        ["who is replaced in a hook is gone before its successor starts"] = (
            world =>
            {
                var a = world.Make("A");
                world.On("A started", () =>
                {
                    a.Destroy();
                    // C is created and enabled inside A's hook and still starts in this frame,
                    // before A hears of its end. Its first update comes a frame later.
                    world.Make("C");
                });
                world.Frame();
                world.Frame();
            },
            "A created, A enabled, A started, C created, C enabled, C started, A disabled, A destroyed, C updated"),

        ["destroying in the hook for the end ends in the same frame"] = (
            world =>
            {
                var a = world.Make("A");
                var c = world.Make("C");
                world.On("A destroyed", () => c.Destroy());
                // Destroyed before its first frame, A never starts, while C starts and updates as
                // usual. A's end is heard after the updates, and C, destroyed in that hook, does
                // not have to wait for another frame.
                a.Destroy();
                world.Frame();
            },
            "A created, A enabled, C created, C enabled, C started, C updated, A disabled, A destroyed, C disabled, C destroyed"),

        ["switching off while being switched on, and the other way round, ends where the last call says"] = (
            world =>
            {
                var a = world.Make("A/B");
                a.SetActive(false);
                // The call comes while A is being switched on and before B has heard of it, so A
                // hears "disabled" at once and B hears nothing.
                world.On("A enabled", () => a.SetActive(false));
                a.SetActive(true);
                world.Say($"{a.IsActive}");
                // A hook has one reaction at a time, so this empty one takes the place of the
                // last. Without it the next call would switch A off again.
                world.On("A enabled", () => { });
                a.SetActive(true);
                world.On("A disabled", () => a.SetActive(true));
                // The reaction switches A on again before B has heard that it went off, so B stays
                // enabled without hearing anything.
                a.SetActive(false);
                world.Say($"{a.IsActive} {a.Children[0].IsActive}");
            },
            "A created, B created, A enabled, B enabled, A disabled, B disabled, A enabled, A disabled, False, A enabled, B enabled, A disabled, A enabled, True True"),

        ["a loop over children may destroy, move and add"] = (
            world =>
            {
                var parent = new SceneObject("Parent");
                foreach (var name in new[] { "1", "2", "3", "4" })
                    _ = new SceneObject(name, parent);
                // The loop goes over the children as they were at its start: it meets 1 to 4 once
                // each and not the new 5. Afterwards 1 is gone, 2 has moved to the end and 5
                // follows it, which gives 3425.
                foreach (var child in parent.Children)
                {
                    world.Say(child.Name);
                    if (child.Name == "1")
                        child.Destroy();
                    if (child.Name == "2")
                        child.MoveToFront();
                    if (child.Name == "3")
                        _ = new SceneObject("5", parent);
                }

                world.Say(string.Concat(parent.Children.Select(child => child.Name)));
            },
            "1, 2, 3, 4, 3425"),

        ["listeners that come and go during an event count from the next one"] = (
            world =>
            {
                var heard = new EventList();
                void Second() => world.Say("second");
                void Third() => world.Say("third");
                heard.Add(() =>
                {
                    world.Say("first");
                    // Second is removed while the event is on its way and is still heard this
                    // time; Third, added here, is not. The second raise adds Third once more, and
                    // again that does not count at once.
                    heard.Remove(Second);
                    heard.Add(Third);
                });
                heard.Add(Second);
                heard.Raise();
                world.Say("again");
                heard.Raise();
                heard.Clear();
                heard.Raise();
            },
            "first, second, again, first, third"),

        ["a task that destroys its owner finishes its step, and those that wait for it go on"] = (
            world =>
            {
                var a = world.Make("A").GetComponent<Probe>()!;
                var c = world.Make("C").GetComponent<Probe>()!;
                var task = a.StartTask(Steps());
                c.StartTask(Waiter());
                // From here on the hooks are left out of the transcript, and only what is said
                // with true is noted.
                world.Quiet = true;
                world.Frame();
                world.Frame();
                world.Frame();

                IEnumerator Steps()
                {
                    world.Say("one", true);
                    yield return null;
                    // The step runs on to its next yield, so "two" is heard but "never" is not.
                    // The task then counts as done, which lets the waiter go on.
                    a.SceneObject.Destroy();
                    world.Say("two", true);
                    yield return null;
                    world.Say("never", true);
                }

                IEnumerator Waiter()
                {
                    yield return task;
                    world.Say($"{task.IsDone}", true);
                }
            },
            "A created, A enabled, C created, C enabled, one, two, True"),

        ["a task goes no step further once its owner has been destroyed"] = (
            world =>
            {
                var a = world.Make("A").GetComponent<Probe>()!;
                a.StartTask(Steps());
                // The owner ends in its first update, with its task still under way.
                world.On("A updated", () => a.SceneObject.Destroy());
                world.Frame();

                IEnumerator Steps()
                {
                    yield return Wait.Until(() => true);
                    yield return null;
                    world.Say("never");
                }
            },
            "A created, A enabled, A started, A updated, A disabled, A destroyed"),

        ["a task lives on while its object is off, unless it is bound to that"] = (
            world =>
            {
                world.Quiet = true;
                var a = world.Make("A").GetComponent<Probe>()!;
                a.StartTask(Steps("free"));
                var bound = a.StartTask(Steps("bound"), true);
                // Switching off ends the bound task at once, without a frame. Switching on does
                // not bring it back, so "bound" is never heard, while the free task goes on and a
                // newly bound one runs.
                a.SceneObject.SetActive(false);
                world.Say($"{bound.IsDone}", true);
                a.SceneObject.SetActive(true);
                a.StartTask(Steps("anew"), true);
                world.Frame();
                world.Frame();

                IEnumerator Steps(string name)
                {
                    yield return null;
                    world.Say(name, true);
                }
            },
            "True, free, anew"),

        ["a failing task ends alone, and its waiter goes on"] = (
            world =>
            {
                world.Quiet = true;
                var a = world.Make("A").GetComponent<Probe>()!;
                a.StartTask(Outer());
                world.Frame();
                world.Frame();
                world.Frame();

                IEnumerator Outer()
                {
                    yield return a.StartTask(Failing());
                    world.Say("after", true);
                    // Here the steps are handed over directly instead of being started as a task
                    // of their own; a failure in them must not end Outer either.
                    yield return FailingTwice();
                    world.Say("after both", true);
                }

                IEnumerator FailingTwice()
                {
                    var isAsked = false;
                    try
                    {
                        // Asked first, the condition sets isAsked and gives false, so the wait
                        // begins; asked again, it throws. That happens outside the iterator, whose
                        // finally block runs when the iterator is disposed and throws a second
                        // time. The waiter has to survive both.
                        yield return Wait.Until(() => isAsked ? throw new InvalidOperationException("expected here") : !(isAsked = true));
                    }
                    finally
                    {
                        throw new InvalidOperationException("expected here too");
                    }
                }

                IEnumerator Failing()
                {
                    yield return null;
                    throw new InvalidOperationException("expected here");
                }
            },
            "after, after both"),

        ["conditions are asked once a frame, and no wait for time is over at once"] = (
            world =>
            {
                world.Quiet = true;
                var a = world.Make("A").GetComponent<Probe>()!;
                var asked = 0;
                a.StartTask(Steps());
                for (var i = 0; i < 4; i++)
                {
                    // Starting another task before each frame must not cause the condition in
                    // Steps to be asked more often. Its third asking still falls in the second
                    // frame, between "0" and "1".
                    a.StartTask(Other());
                    world.Frame();
                    world.Say($"{i}", true);
                }

                IEnumerator Steps()
                {
                    yield return Wait.Until(() => ++asked == 3);
                    world.Say("asked", true);
                    // Even zero seconds last until the next frame, so "later" comes after "1".
                    yield return Wait.Seconds(0);
                    world.Say("later", true);
                    yield return Wait.EndOfFrame;
                    world.Say("end", true);
                    // Asked for at the end of a frame, this wait means the end of the next one, so
                    // "next end" comes after "2".
                    yield return Wait.EndOfFrame;
                    world.Say("next end", true);
                }

                IEnumerator Other()
                {
                    yield return Wait.Until(() => asked > 1);
                }
            },
            "0, asked, 1, later, end, 2, next end, 3"),

        ["a tween that destroys what it moves silences the others there, and what it starts goes on"] = (
            world =>
            {
                world.Quiet = true;
                var a = world.Make("A");
                var c = world.Make("C");
                // A frame takes 16 ms, so both tweens of 0.01 s are due in the first one. This one
                // ends first and destroys A, which silences the move before its end is told. The
                // tween on C has no duration but still sets the scale to 3 and tells its end.
                a.Transform.ScaleTo(2, 0.01f).OnEnd(() =>
                {
                    a.Destroy();
                    world.Say("end", true);
                    c.Transform.ScaleTo(3, 0).OnEnd(() => world.Say($"{c.Transform.LocalScale.X}", true));
                });
                a.Transform.MoveTo(default, 0.01f).OnEnd(() => world.Say("never", true));
                world.Frame();
                world.Frame();
                world.Frame();
            },
            "end, 3"),

        ["what enters a parked scene waits with it, and what is kept goes on"] = (
            world =>
            {
                var scene = Stage.Current.ActiveScene;
                var kept = world.Make("K");
                // K goes off with its scene, and A, made while it is parked, is created but not
                // enabled. Keeping K takes it out of the parked scene and so switches it on; A has
                // to wait for Show(true).
                scene.Show(false);
                world.Make("A");
                Stage.Current.Scenes.Keep(kept);
                scene.Show(true);
            },
            "K created, K enabled, K disabled, A created, K enabled, A enabled"),

        ["a scene that is replaced from inside one of its updates lets the others finish the frame"] = (
            world =>
            {
                world.Make("A");
                Stage.Current.Scenes.Keep(world.Make("K"));
                world.Make("B");
                var template = SceneObject.CreateTemplate("N");
                template.AttachComponent(typeof(Probe));
                world.Frame();
                // Forgets the creating and starting, so the transcript begins with the frame that
                // matters.
                world.Clear();
                // The old scene ends right inside A's update: A and B are disabled and destroyed,
                // and N is created before the call returns. B therefore misses its update, while
                // K, which was kept, still gets its own in this frame.
                world.On("A updated", () => Stage.Current.Scenes.Add("Next", [template], false));
                world.Frame();
                world.Frame();
            },
            "A updated, A disabled, A destroyed, B disabled, B destroyed, N created, N enabled, K updated, N started, K updated, N updated"),
    };

    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Heard(string name)
    {
        // Has to come before the case is played, since the constructor makes the stage and the
        // world that the probes report to.
        var world = new World();
        cases[name].Play(world);
        Assert.Equal(cases[name].Heard, string.Join(", ", world.Heard));
    }

    private sealed class World
    {
        private readonly SteppedTime time = new();
        private readonly Stage stage;
        /// <summary>
        /// Keyed by object name and hook, such as "A updated"; objects with the same name share a
        /// reaction.
        /// </summary>
        private readonly Dictionary<string, Action> reactions = [];

        public World()
        {
            stage = new Stage(time);
            Probe.World = this;
        }

        public List<string> Heard { get; } = [];

        /// <summary>Whether only what the case itself says is noted.</summary>
        public bool Quiet { get; set; }

        /// <summary>
        /// The probe heard most recently. It lets a reaction reach an object that Make has not
        /// handed out yet.
        /// </summary>
        public Probe? Last { get; private set; }

        /// <summary>Makes an object and one below it for each name of the path, all with a probe.</summary>
        public SceneObject Make(string path)
        {
            SceneObject? top = null;
            SceneObject? parent = null;
            foreach (var name in path.Split('/'))
            {
                // The tree is put together from templates, which hear no hooks. The copy at the
                // end then brings the whole tree to life at once, so "B created" comes before "A
                // enabled".
                var part = parent is null ? SceneObject.CreateTemplate(name) : SceneObject.CreateTemplatePart(name, parent);
                part.AttachComponent(typeof(Probe));
                top ??= part;
                parent = part;
            }

            return top!.Copy();
        }

        /// <summary>
        /// Replaces an earlier reaction to the same hook. A reaction stays in place and runs each
        /// time the hook is heard.
        /// </summary>
        public void On(string hook, Action reaction) => reactions[hook] = reaction;

        public void Say(string what, bool always = false)
        {
            if (!Quiet || always)
                Heard.Add(what);
        }

        public void Clear() => Heard.Clear();

        public void Hear(Probe probe, string hook)
        {
            Last = probe;
            // Noted before the reaction runs, so whatever the reaction sets off stands after its
            // cause in the transcript.
            Say($"{probe.Name} {hook}");
            if (reactions.TryGetValue($"{probe.Name} {hook}", out var reaction))
                reaction();
        }

        public void Frame()
        {
            // The clock moves before the frame, so waits and tweens see 16 ms pass in it.
            time.Advance(TimeSpan.FromMilliseconds(16));
            stage.Frame();
        }
    }

    private sealed class Probe : Component
    {
        /// <summary>
        /// Probes are made by the engine from their type and cannot be handed a world, so they find
        /// it here. With one value per thread, tests on other threads do not mix their transcripts;
        /// the world must be made on the thread that plays the case.
        /// </summary>
        [field: ThreadStatic]
        public static World World { get; set; } = null!;

        protected internal override void OnCreated() => World.Hear(this, "created");

        protected internal override void OnEnabled() => World.Hear(this, "enabled");

        protected internal override void OnStarted() => World.Hear(this, "started");

        protected internal override void OnUpdated() => World.Hear(this, "updated");

        protected internal override void OnDisabled() => World.Hear(this, "disabled");

        protected internal override void OnDestroyed() => World.Hear(this, "destroyed");
    }
}
