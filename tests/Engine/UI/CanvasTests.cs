/*
 * Checks how a canvas fits the window and what a frame draws: order, opacity, clipping, the quads
 * of a picture and the memory used. The tests build a small scene with Make and Picture, let the
 * stage run a frame, and read the transforms or the vertices and batches in the Renderer's list.
 * Shown runs a frame by itself, so a change made between two assertions is already in the next
 * result. The window size is static state: it is replaced through Display.Current and put back by
 * Dispose.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

/// <summary>
/// Display.Current is static, so tests of this collection must not run beside others that could
/// read a changed window size.
/// </summary>
[CollectionDefinition("Window", DisableParallelization = true)]
public class WindowCollection;

/// <summary>Changes the size of the window, which all tests share.</summary>
[Collection("Window")]
public sealed class CanvasTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so this holds the display from before the case
    /// changes it.
    /// </summary>
    private readonly Display before = Display.Current;
    private readonly Stage stage = new(new SteppedTime());

    public void Dispose() => Display.Current = before;

    /// <summary>
    /// The expected sizes follow from a scale that is the smaller of width / 720 and height / 1280.
    /// For 500 x 1200 that is 500 / 720 = 0.694, so the canvas is 720 wide and 1200 / 0.694 = 1728
    /// high.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 720, 1280)]
    [InlineData(360, 640, 720, 1280)]
    [InlineData(1000, 1000, 1280, 1280)]
    [InlineData(720, 1440, 720, 1440)]
    [InlineData(500, 1200, 720, 1728)]
    public void FillsEveryWindowAndKeepsTheRatio(int width, int height, float canvasWidth, float canvasHeight)
    {
        var camera = Make("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var canvas = Make("Canvas").AddComponent<Canvas>();
        Display.Current = new HeadlessDisplay(width, height);
        stage.Frame();

        Near(new Vector2(canvasWidth, canvasHeight), canvas.Size);
        // The origin of the canvas is its middle, while the screen counts from its lower left
        // corner.
        Near(new Vector2(-canvasWidth, -canvasHeight) / 2, canvas.FromScreen(Vector2.Zero));
        Near(new Vector2(width, height), canvas.ToScreen(canvas.Size / 2));
        // The upper edge of the canvas lies at a height of 5 in the world for each window size, so
        // the canvas has to scale itself to the camera's view.
        Assert.Equal(5, canvas.Transform.ToWorld(new Vector3(0, canvasHeight / 2, 0)).Y, 3);

        // A thing of the 3D view appears at a canvas point, and the other way round.
        var view = Make("View").AddComponent<Camera>();
        view.FieldOfView = 60;
        view.Layers = ["World"];
        view.Transform.Position = new Vector3(3, 4, -20);
        view.Transform.LocalAngles = new Vector3(10, 20, 0);
        var thing = new Vector3(8, 2, 5);
        // A screen point alone fits a whole ray of places, so the depth from WorldToScreen is
        // added before going back to the world.
        Near(thing, view.ScreenToWorld(new Vector3(canvas.ToScreen(canvas.FromWorld(thing, view)), view.WorldToScreen(thing).Z)));
    }

    [Fact]
    public void DrawsInTheOrderOfTreeAndCanvases()
    {
        Make("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var front = Make("Front");
        front.AddComponent<Canvas>().DrawOrder = 5;
        Picture("front", front);
        var back = Make("Back");
        back.AddComponent<Canvas>();
        var group = Picture("group", back);
        group.AddComponent<OpacityGroup>().Opacity = 0.5f;
        var faded = Picture("faded", group);
        faded.AddComponent<OpacityGroup>().Opacity = 0.5f;
        Picture("later", back);
        // Sits inside both groups, so it keeps their opacity of 0.5 * 0.5 = 0.25, while its own
        // order of 3 puts it after "later" and before "front" with 5.
        var raised = Picture("raised", faded);
        var own = raised.AddComponent<Canvas>();
        own.HasOwnOrder = true;
        own.DrawOrder = 3;
        Picture("hidden", back).GetComponent<Picture>()!.Enabled = false;
        Assert.Equal("group 0.5, faded 0.25, later 1, raised 0.25, front 1", Shown());

        // Without its own order it goes back to its place in the tree, right after "faded", and
        // moves along with the group.
        own.HasOwnOrder = false;
        group.MoveToFront();
        Assert.Equal("later 1, group 0.5, faded 0.25, raised 0.25, front 1", Shown());

        // An opacity of 0 removes the group's picture and all that is below it from the list of
        // batches.
        group.GetComponent<OpacityGroup>()!.Opacity = 0;
        Assert.Equal("later 1, front 1", Shown());
    }

    [Fact]
    public void LeavesOutWhatCannotBeSeen()
    {
        Make("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var canvas = Make("Canvas");
        canvas.AddComponent<Canvas>();
        Picture("beside", canvas).Transform.AnchoredPosition = new Vector2(400, 0);
        var list = Make("List", canvas);
        list.Transform.SizeDelta = new Vector2(100, 100);
        list.AddComponent<ClipArea>();
        // The list reaches up to 50. A picture 10 high at 56 begins at 51 and is left out; at 54
        // it begins at 49 and is drawn.
        Picture("above", list).Transform.AnchoredPosition = new Vector2(0, 56);
        Picture("half", list).Transform.AnchoredPosition = new Vector2(0, 54);
        var turned = Picture("turned", list);
        turned.Transform.AnchoredPosition = new Vector2(56, 0);
        // Unturned, its left edge would be at 51, outside the list. Turned by 45 degrees its
        // corner reaches 7.07 from its middle, to 48.9, so the bounds must take the angle into
        // account.
        turned.Transform.LocalAngles = new Vector3(0, 0, 45);
        Assert.Equal("half 1, turned 1", Shown());

        // Its rectangle is out of view, but not its last lines.
        var text = Make("Text", list).AddComponent<Label>();
        // The rectangle spans 95 to 105, above the clip's edge at 50, but the text starts at its
        // top and runs on downwards into view.
        text.Transform.AnchoredPosition = new Vector2(0, 100);
        text.VerticalAlignment = VerticalAlignment.Top;
        text.Text = "1\n2\n3\n4";
        Assert.StartsWith("half 1, turned 1, Glyphs", Shown(), StringComparison.Ordinal);

        list.Transform.AnchoredPosition = new Vector2(0, 1000);
        Assert.Empty(Shown());
    }

    /// <summary>A sprite of 60 x 60 in a rectangle of 200 x 100.</summary>
    [Theory]
    [InlineData(0, false, 0.25, 1, 5000)]
    [InlineData(20, false, 1, 9, 20000)]
    [InlineData(20, false, 0.05, 3, 1000)]
    [InlineData(20, false, 0.5, 6, 10000)]
    [InlineData(20, true, 1, 50, 20000)]
    [InlineData(20, false, 0, 0, 0)]
    public void PicturesCoverWhatTheyShallShow(float border, bool isTiled, float amount, int quads, float area)
    {
        // With a border of 20 the full picture is 3 x 3 = 9 quads. Tiled, the middle of 160 x 60
        // takes 8 x 3 tiles of 20, the edges take 2 x 8 + 2 x 3 and the corners 4, which makes 50.
        // A fill of 0.05 ends within the first border and leaves 3 quads.
        Make("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var canvas = Make("Canvas").AddComponent<Canvas>();
        var picture = Make("Picture", canvas.SceneObject).AddComponent<Picture>();
        picture.Transform.SizeDelta = new Vector2(200, 100);
        picture.Sprite = new Sprite("frame", new Texture("frame", 60, 60), new Rect(0, 0, 60, 60)) { Border = new Vector4(border) };
        picture.IsTiled = isTiled;
        picture.FillAmount = amount;
        stage.Frame();

        var vertices = stage.Service<Renderer>().List.Vertices;
        var covered = 0f;
        // Four vertices make a quad, split into the triangles 0 1 2 and 0 2 3. Adding their areas
        // shows gaps and overlaps that a count of quads would hide.
        for (var i = 0; i < vertices.Length; i += 4)
        {
            covered += Triangle(vertices[i], vertices[i + 1], vertices[i + 2]) + Triangle(vertices[i], vertices[i + 2], vertices[i + 3]);
            Assert.InRange(vertices[i].Uv.X, 0, 1);
        }

        // Vertices are in world units, so an area has to be divided by the square of the canvas
        // scale to be in canvas units.
        var scale = canvas.Transform.LocalScale.X;
        Assert.Equal((quads, area), (vertices.Length / 4, MathF.Round(covered / (scale * scale))));

        static float Triangle(Vertex a, Vertex b, Vertex c) => Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() / 2;
    }

    [Fact]
    public void ASteadyFrameMakesNoGarbage()
    {
        Make("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var canvas = Make("Canvas");
        canvas.AddComponent<Canvas>();
        var list = Make("List", canvas);
        list.AddComponent<VerticalGroup>().ControlsWidth = true;
        list.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        list.AddComponent<ClipArea>();
        var sprite = new Sprite("frame", new Texture("frame", 30, 30), new Rect(0, 0, 30, 30)) { Border = new Vector4(10) };
        for (var i = 0; i < 200; i++)
            Picture("row", list).GetComponent<Picture>()!.Sprite = sprite;
        var moving = list.Children[100];
        // These frames come before the measuring, so that buffers which grow with the scene can
        // reach their size first.
        for (var i = 0; i < 30; i++)
            Step(i);

        // The runtime itself may need some memory once, for what it has learned of the code.
        var least = long.MaxValue;
        for (var round = 0; round < 3; round++)
        {
            var atStart = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
                Step(i);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - atStart);
        }

        Assert.Equal(0, least);

        // Also while something grows and is laid out anew.
        void Step(int i)
        {
            // The height runs from 10 to 16 and differs from one step to the next, so the layout
            // has real work in the measured frames.
            moving.Transform.SizeDelta = new Vector2(10, 10 + i % 7);
            stage.Frame();
        }
    }

    /// <summary>
    /// Objects with a parent become rectangles; those without one, such as cameras and outer
    /// canvases, keep a plain transform.
    /// </summary>
    private static SceneObject Make(string name, SceneObject? parent = null)
    {
        var made = new SceneObject(name, parent);
        made.Transform.IsRect = parent is not null;
        made.Transform.SizeDelta = new Vector2(10, 10);
        return made;
    }

    /// <summary>
    /// Gives each picture a texture of its own, named like the object. Pictures therefore don't
    /// share a batch, and Shown can tell them apart by name.
    /// </summary>
    private static SceneObject Picture(string name, SceneObject parent)
    {
        var made = Make(name, parent);
        made.AddComponent<Picture>().Sprite = new Sprite(new Texture(name, 1, 1));
        return made;
    }

    /// <summary>The pictures of a frame by their texture, with their opacity.</summary>
    private string Shown()
    {
        stage.Frame();
        var list = stage.Service<Renderer>().List;
        var shown = new List<string>();
        // The opacity is the highest byte of the vertex colour. It is read from the first vertex
        // of a batch and rounded to two places, which hides the steps of a byte.
        foreach (var batch in list.Batches)
            shown.Add(FormattableString.Invariant($"{batch.Texture!.Name} {MathF.Round((list.Vertices[batch.FirstQuad * 4].Color >> 24) / 255f, 2)}"));
        return string.Join(", ", shown);
    }

    private static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");

    private static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
