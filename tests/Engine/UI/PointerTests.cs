/*
 * Plays taps, drags, wheel turns and keys against a small scene and compares the calls that reach
 * the handlers, in their exact order. The constructor builds the scene, Events looks up a case by
 * name, and the case posts input through Hand, which runs stage frames. The handler components at
 * the end report to Hear, which writes to one shared list and then runs the reaction that a case
 * has set with On. A second test skips events and asks PointerSystem.HitAll directly which objects
 * lie under a point.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

/// <summary>
/// A screen with a list that can be dragged, a button in it, and a dialog above its upper half. One canvas unit is one pixel, and places are given from
/// the middle of the window.
/// </summary>
public class PointerTests
{
    /// <summary>
    /// The cases are static and shared, so they get the test instance as an argument. Heard is the
    /// complete record: a call too many fails as surely as a missing one.
    /// </summary>
    private static readonly Dictionary<string, (Action<PointerTests> Play, string Heard)> cases = new()
    {
        ["a tap clicks the nearest handler"] = (
            test => test.Post("down 0 -100, up 0 -100"),
            "Button down, List potential, Button up, Button click"),

        ["every tap of a slow frame meets the screen as the one before has left it"] = (
            test =>
            {
                // The first click hides the dialog while the other taps are already queued. The
                // second tap, at the same place, must reach the list, which has no click handler,
                // and the third the button.
                test.On("Dialog click", () => test.dialog.SetActive(false));
                test.Post("down 0 100, up 0 100, down 0 100, up 0 100, down 0 -100, up 0 -100");
            },
            "Dialog down, Dialog up, Dialog click, List potential, Button down, List potential, Button up, Button click"),

        ["a canvas that a tap has destroyed is out of the next tap's way"] = (
            test =>
            {
                // With a canvas of its own the dialog is more than a rectangle in the outer
                // canvas, so destroying it has to take a whole canvas out of the hit test before
                // the second tap.
                test.dialog.AddComponent<Canvas>().HasOwnOrder = true;
                test.On("Dialog click", () => test.dialog.Destroy());
                test.Post("down 0 100, up 0 100, down 0 100, up 0 100");
            },
            "Dialog down, Dialog up, Dialog click, List potential"),

        ["the second half of a double click is not meant for what the first has opened, a hand that comes back is"] = (
            test =>
            {
                test.Remove(test.list);
                // After Cover, a tap at the same place and one 5 units beside it are not heard at
                // all. Once the pointer has moved far away, the button can be pressed again.
                test.On("Button click", test.Pointer.Cover);
                test.Post("down 0 -100, up 0 -100, down 0 -100, up 0 -100 | wait 0.1 | down 0 -95, up 0 -95");
                test.Say("back");
                test.Post("move 0 300, down 0 -100, up 0 -100");
            },
            "Button down, Button up, Button click, back, Button down, Button up, Button click"),

        ["only its click is lost, and it may begin a drag"] = (
            test =>
            {
                // Unlike after Cover, the next press is heard and can become a drag; the click is
                // what is missing. The button is let go when the drag begins, thus before "List
                // begin".
                test.On("Button click", test.Pointer.Settle);
                test.Post("down 0 -100, up 0 -100 | wait 0.1 | down 0 -100, move 0 -130, move 0 -100, up 0 -100");
            },
            "Button down, List potential, Button up, Button click, Button down, List potential, Button up, List begin, List drag, List drag, List end"),

        ["a press that ends elsewhere is no click, on another part of the same button it is"] = (
            test =>
            {
                // Takes the drag handler away, so that a long move is not turned into a drag,
                // which would let the button go early.
                test.Remove(test.list);
                test.Post("down 0 -100, move 0 -300, up 0 -300");
                // The press starts on the button and ends on its icon, which spans 10 to 50. Both
                // lead up to the same click handler, so it counts as a click.
                test.Post("down 0 -100, move 30 -100, up 30 -100");
            },
            "Button down, Button up, Button down, Button up, Button click"),

        ["a small move is no drag, a larger one lets the button go"] = (
            test => test.Post("down 0 -100, move 5 -100, move 5 -150, move 5 -170, up 5 -170"),
            "Button down, List potential, Button up, List begin, List drag, List drag, List end"),

        ["a list without a threshold is dragged at once"] = (
            test =>
            {
                // Set from within the handler, while the press is being delivered and before the
                // first move, so a move of one unit is enough to begin the drag.
                test.On("List potential", () => test.Pointer.Press!.UsesDragThreshold = false);
                test.Post("down 0 -100, move 1 -100, up 1 -100");
            },
            "Button down, List potential, Button up, List begin, List drag, List end"),

        ["a dragged list goes on when the pressed row is hidden, and ends when it is hidden itself"] = (
            test =>
            {
                test.Post("down 0 -100, move 0 -200");
                // By now the drag belongs to the list, so hiding the button that was pressed
                // doesn't end it.
                test.button.SetActive(false);
                test.Post("move 0 -210");
                test.list.SetActive(false);
                // A frame without input: the end of the drag has to come from the list being
                // hidden, before "frame" is noted, and not from the release that follows.
                test.Post("");
                test.Say("frame");
                test.Post("move 0 -220, up 0 -220");
            },
            "Button down, List potential, Button up, List begin, List drag, List drag, List end, frame"),

        ["a pressed button that is hidden is let go in the same frame"] = (
            test =>
            {
                test.Post("down 0 -100");
                test.button.SetActive(false);
                test.Post("");
                test.Say("frame");
                // Showing the button again doesn't bring the press back, so the release after it
                // is not heard.
                test.button.SetActive(true);
                test.Post("up 0 -100");
            },
            "Button down, List potential, Button up, frame"),

        ["what is destroyed hears nothing more"] = (
            test =>
            {
                test.Post("down 0 -100, move 0 -200");
                // Unlike a hidden list, a destroyed one doesn't even hear the end of its drag.
                test.list.Destroy();
                test.Post("move 0 -220, up 0 -220");
            },
            "Button down, List potential, Button up, List begin, List drag"),

        ["switching UI events off ends a press at once; the whole screen still hears of presses"] = (
            test =>
            {
                // Screen events give window pixels: -100 from the middle of a window 1280 high is
                // 640 - 100 = 540. They come after the handlers of the same press.
                test.Pointer.ScreenPressed.Add(place => test.Say($"pressed {place.Y}"));
                test.Pointer.ScreenReleased.Add(_ => test.Say($"released {test.Pointer.WasReleased}"));
                test.Post("down 0 -100");
                // "Button up" stands before "off" in the record, so the setter itself ends the
                // press and doesn't wait for a frame.
                test.Pointer.IsEnabled = false;
                test.Say("off");
                test.Post("up 0 -100, down 0 -100, wheel 0 -100 1, up 0 -100");
                test.Pointer.IsEnabled = true;
                test.Post("wheel 0 -100 1");
            },
            "Button down, List potential, pressed 540, Button up, off, released True, pressed 540, released True, List wheel"),

        ["an event can be passed on upwards"] = (
            test =>
            {
                var inner = test.Make("Inner", test.button, 0, 0, 20, 20).AddComponent<Clicked>();
                // PassUp looks above the component that it is given. If it began with that one,
                // the inner click would call itself without end.
                test.On("Inner click", () => PointerSystem.PassUp<IPointerClickHandler>(inner, test.Pointer.Press!, static (handler, pointer) => handler.PointerClick(pointer)));
                test.Post("down 0 -100, up 0 -100");
            },
            "Inner down, List potential, Inner up, Inner click, Button click"),

        ["a key that is held down is pressed once"] = (
            test =>
            {
                for (var frame = 0; frame < 3; frame++)
                {
                    // A held key arrives as further KeyDown events marked as repeated; they must
                    // not count as a new press in the later frames.
                    test.Queue.Post(new InputEvent(InputKind.KeyDown, Key: Key.Escape, IsRepeated: frame > 0));
                    test.Post("");
                    test.Say($"{test.stage.Service<Keyboard>().WasPressed(Key.Escape)}");
                }
            },
            "True, False, False"),

        ["an edit ends before the press of what takes the focus; it takes keys first, and Escape is seen when nobody uses it"] = (
            test =>
            {
                var keyboard = test.stage.Service<Keyboard>();
                var edit = test.Make("Edit", test.canvas, 0, -300, 100, 100).AddComponent<Edit>();
                edit.Test = test;
                // Gaining the focus is reported at once, so "focus" comes before the queued text
                // and keys.
                keyboard.Focus = edit;
                test.Queue.Post(new InputEvent(InputKind.Text, Text: "長い文"));
                test.Queue.Post(new InputEvent(InputKind.KeyDown, Key: Key.Enter));
                test.Queue.Post(new InputEvent(InputKind.KeyDown, Key: Key.Escape));
                test.Post("");
                // Edit uses up Enter by returning true from Take, so it doesn't count as pressed
                // for others. Escape is refused and does.
                test.Say($"{keyboard.WasPressed(Key.Enter)} {keyboard.WasPressed(Key.Escape)}");
                // The first tap lands on the edit itself and leaves its focus alone. The second
                // lands on the button, and "lost" has to be heard before "Button down", so that an
                // edit is finished when the button acts.
                test.Post("down 0 -300, up 0 -300, down 0 -100, up 0 -100");
                test.Say($"{keyboard.WasPressed(Key.Escape)} {keyboard.Focus is null}");
            },
            "focus, Text 長い文, KeyDown , KeyDown , False True, lost, Button down, List potential, Button up, Button click, False True"),
    };

    private readonly Stage stage = new(new SteppedTime());
    private readonly SceneObject canvas;
    private readonly SceneObject list;
    private readonly SceneObject button;
    private readonly SceneObject dialog;
    private readonly List<string> heard = [];
    private readonly Dictionary<string, Action> reactions = [];

    /// <summary>
    /// xUnit makes an instance for each case, so a case may destroy parts of this scene. The dialog
    /// is made after the list and therefore lies in front of it, from 0 to 400 in height.
    /// </summary>
    public PointerTests()
    {
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        list = Make("List", canvas, 0, 0, 400, 800);
        list.AddComponent<Scroller>().Test = this;
        button = Make("Button", list, 0, -100, 100, 50);
        button.AddComponent<Clicked>().Test = this;
        Make("Icon", button, 30, 0, 40, 40);
        dialog = Make("Dialog", canvas, 0, 200, 400, 400);
        dialog.AddComponent<Clicked>().Test = this;
    }

    /// <summary>
    /// Only names go through xUnit, since the delegates of a case are no data that it could write
    /// out; Events finds the rest by name.
    /// </summary>
    public static TheoryData<string> Names => [.. cases.Keys];

    private PointerSystem Pointer => stage.Service<PointerSystem>();

    private InputQueue Queue => stage.Service<InputQueue>();

    [Theory]
    [MemberData(nameof(Names))]
    public void Events(string name)
    {
        cases[name].Play(this);
        Assert.Equal(cases[name].Heard, string.Join(", ", heard));
    }

    [Fact]
    public void HitsAreListedFromTheFrontToTheBack()
    {
        var front = new SceneObject("Front");
        front.AddComponent<Canvas>().DrawOrder = 1;
        Make("Banner", front, 0, 0, 100, 100);
        var view = new SceneObject("View").AddComponent<Camera>();
        // Draws before the canvases, so the quads of the 3D view lie behind them and come last
        // among the hits.
        view.DrawOrder = -1;
        view.FieldOfView = 60;
        view.Transform.Position = new Vector3(0, 0, -10);
        new SceneObject("Far").AddComponent<Quad3D>().Transform.Position = new Vector3(0, 0, 5);
        new SceneObject("Near").AddComponent<Quad3D>();
        foreach (var quad in new[] { "Far", "Near" })
            stage.Find(quad)!.Layer = "World";
        view.Layers = ["World"];
        // Without this the first camera could see the quads too, and they could be hit through
        // both cameras.
        stage.Find("Camera")!.GetComponent<Camera>()!.Layers = [Layers.Default];
        Make("Overlap", list, 0, 0, 50, 50).SetLayerBelow(Layers.Default);
        // The button is missing because the point at height 10 lies above it; it spans -125 to
        // -75.
        Assert.Equal("Banner, Dialog, Overlap, List, Near, Far", Hits(0, 10));

        // Everything that can keep touches away.
        var group = dialog.AddComponent<OpacityGroup>();
        // Being invisible doesn't keep touches away: the dialog is still hit until TakesTouches is
        // switched off.
        group.Opacity = 0;
        Assert.Equal("Dialog, List", Hits(0, 300));
        group.TakesTouches = false;
        Assert.Equal("List", Hits(0, 300));
        // Spans 250 to 350, while the list ends at 200. A child can be hit outside its parent
        // unless a ClipArea that is switched on cuts it off.
        Make("Outside", list, 300, 0, 100, 100);
        Assert.Equal("Outside", Hits(300, 0));
        var clip = list.AddComponent<ClipArea>();
        Assert.Equal("", Hits(300, 0));
        clip.Enabled = false;
        Assert.Equal("Outside", Hits(300, 0));
        Make("Beside", list, 380, 0, 100, 100);
        // The object reaches to 430, but half the window is 360 wide, so 359 hits and 361 does
        // not.
        Assert.Equal("Beside", Hits(359, 0));
        Assert.Equal("", Hits(361, 0));
        // The filter sits on the list, yet it also refuses hits on what is below it, such as
        // "Outside".
        list.AddComponent<Refusing>();
        Assert.Equal("", Hits(300, 0));
        // Turned by 45 degrees the banner reaches 70.7 along the axes, so 65 hits. The point 45 45
        // would be inside it unturned and now misses, which leaves the near quad; the far one
        // looks smaller and is missed.
        front.Children[0].Transform.LocalAngles = new Vector3(0, 0, 45);
        Assert.Equal("Banner", Hits(65, 0));
        Assert.Equal("Near", Hits(45, 45));
        front.Children[0].GetComponent<TouchArea>()!.TakesTouches = false;
        Assert.Equal("", Hits(65, 0));
    }

    /// <summary>
    /// Places count from the middle of a window of 720 x 1280, which is at 360 640.
    /// </summary>
    private string Hits(float x, float y) => string.Join(", ", Pointer.HitAll(new Vector2(360 + x, 640 + y)).Select(hit => hit.Object.Name));

    private SceneObject Make(string name, SceneObject parent, float x, float y, float width, float height)
    {
        var made = new SceneObject(name, parent);
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = new Vector2(width, height);
        made.Transform.AnchoredPosition = new Vector2(x, y);
        // Gives each object an area that takes touches, so even the icon, which has no handler,
        // can be hit and has to lead up to the button.
        made.AddComponent<TouchArea>();
        return made;
    }

    private void On(string what, Action reaction) => reactions[what] = reaction;

    /// <summary>
    /// Takes away the component and leaves the rectangle, so the object can still be hit. It needs
    /// an object that has a Scroller.
    /// </summary>
    private void Remove(SceneObject handler) => handler.GetComponent<Scroller>()!.Destroy();

    private void Say(string what) => heard.Add(what);

    private void Hear(Component from, string what)
    {
        // Writes first and reacts afterwards, so what a reaction causes stands after its event.
        // The reaction runs inside the handler's call, while the pointer system is still at work.
        Say($"{from.Name} {what}");
        if (reactions.TryGetValue($"{from.Name} {what}", out var reaction))
            reaction();
    }

    /// <summary>What <see cref="Hand"/> does within one frame.</summary>
    private void Post(string events) => Hand.Play(events, () => stage.Frame());

    private sealed class Clicked : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
    {
        public PointerTests? Test { get; set; }

        /// <summary>
        /// A handler made within a case, such as "Inner", is given no test and takes that of the
        /// list above it; this needs a Scroller among its ancestors.
        /// </summary>
        private PointerTests Told => Test ?? GetComponentAbove<Scroller>()!.Test;

        public void PointerDown(PointerEvent pointer) => Told.Hear(this, "down");

        public void PointerUp(PointerEvent pointer) => Told.Hear(this, "up");

        public void PointerClick(PointerEvent pointer) => Told.Hear(this, "click");
    }

    private sealed class Scroller : Component, IPotentialDragHandler, IDragHandler, IWheelHandler
    {
        public PointerTests Test { get; set; } = null!;

        public void PotentialDrag(PointerEvent pointer) => Test.Hear(this, "potential");

        public void BeginDrag(PointerEvent pointer) => Test.Hear(this, "begin");

        public void Drag(PointerEvent pointer) => Test.Hear(this, "drag");

        public void EndDrag(PointerEvent pointer) => Test.Hear(this, "end");

        public void Wheel(PointerEvent pointer) => Test.Hear(this, "wheel");
    }

    private sealed class Edit : Component, IKeyboardHandler
    {
        public PointerTests Test { get; set; } = null!;

        public void FocusGained() => Test.Say("focus");

        public void FocusLost() => Test.Say("lost");

        /// <summary>
        /// Returning true marks the input as used. Keys carry no text, so they are noted as their
        /// kind and a space.
        /// </summary>
        public bool Take(InputEvent input)
        {
            Test.Say($"{input.Kind} {input.Text}");
            return input.Key == Key.Enter;
        }
    }

    private sealed class Refusing : Component, IHitFilter
    {
        /// <summary>
        /// Refuses each point, whatever the camera, so that a test sees how far one refusal
        /// reaches.
        /// </summary>
        public bool AcceptsHit(Vector2 position, Camera camera) => false;
    }
}
