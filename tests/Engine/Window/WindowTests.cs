/*
 * Tests drawing, input and opening of addresses through Window.Run, with SDL's offscreen driver in
 * place of a screen. The drawing tests mostly fill a DrawList by hand, with Begin for a view and
 * Add for plain squares, draw it through Display.Current and read colours back from TakePicture.
 * The input test pushes SDL events into the queue and lets the stage's frames carry them to
 * listeners. Display.Current and Window.AddressOpener are static, so the tests share one xUnit
 * collection, which runs them one after another.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using Xunit;
using static SDL.SDL3;

namespace Engine.Tests;

/// <summary>Opens real windows, on a screen that nobody sees.</summary>
[Collection("Window")]
public class WindowTests
{
    /// <summary>
    /// The side of a test square. Begin maps one unit to one pixel, so this is a size in pixels
    /// too.
    /// </summary>
    private const int Cell = 20;

    private static readonly Color red = new(1, 0, 0);
    private static readonly Color green = new(0, 1, 0);

    public WindowTests()
    {
        // SDL reads this hint when its video part starts, so it has to be set before Window.Run.
        // xUnit calls the constructor ahead of each test.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
    }

    [Fact]
    public void LeavingOutWhatIsUnseenChangesNoPixel() => Window.Run("Test", 400, 400, window =>
    {
        _ = new Stage();
        var pixels = new byte[256 * 256 * 4];
        // Alpha is full from 45 to 125 pixels off the centre and gone at 40 and 130: at 42 it is 9
        // - 43 / 5 = 0.4. Red and green grow with x and y and are multiplied by alpha, so a
        // shifted or swapped part of the picture shows.
        for (var i = 0; i < 256 * 256; i++)
        {
            // A ring: opaque, with soft edges, empty inside and outside.
            var alpha = Math.Clamp(9 - Math.Abs(Vector2.Distance(new Vector2(i % 256, i / 256), new Vector2(128)) - 85) / 5, 0, 1);
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 3]) = ((byte)(i % 256 * alpha), (byte)(i / 256 * alpha), (byte)(255 * alpha));
        }

        // The coverage is made from the same bytes as the texture. If the two differed, what is
        // taken for opaque would no longer match what is drawn.
        var ring = new Sprite(new Texture("ring", 256, 256, pixels) { ShrinksSmoothly = true, Coverage = new Coverage(256, 256, pixels) });
        var display = (GlDisplay)Display.Current;
        // The fixed seed gives the same scenes on every run of one runtime. Each further call of
        // random shifts all values after it, and with them the scenes.
        var random = new Random(1);
        for (var round = 0; round < 40; round++)
        {
            var list = new DrawList();
            for (var i = 0; i < 12; i++)
            {
                // Two views share the list: sprites 0 to 5 are drawn with depth, 6 to 11 without.
                if (i % 6 == 0)
                    Begin(list, null, i == 0);
                list.PushClip(random.Next(3) == 0 ? new Rect(Next(0, 150), Next(0, 150), 200, 200) : new Rect(0, 0, 400, 400));
                // A quarter of the sprites have the texture's own size and a quarter half of it;
                // the others are stretched freely.
                var size = random.Next(4) switch { 0 => new Vector2(256), 1 => new Vector2(128), _ => new Vector2(Next(60, 500), Next(60, 500)) };
                // The mix aims at cases where leaving something out could go wrong: plain squares
                // beside rings, slanted edges, see-through colours and materials that add light.
                // Only the third sprite can be marked solid, in even rounds, and it lies in the
                // view with depth.
                list.AddSprite(random.Next(4) == 0 ? null : ring, new Vector3(Next(-150, 200), Next(-150, 200), Next(1, 5)), new Vector3(size.X, random.Next(5) == 0 ? 20 : 0, 0),
                    Vector3.UnitY * size.Y, new Color(Next(0, 1), 1, 1, random.Next(6) switch { 0 => 0.6f, 1 => 0.1f, _ => 1 }),
                    random.Next(8) switch { 0 => Material.Additive, 1 => Material.Glow, _ => null }, isSolid: i == 2 && round % 2 == 0);
                list.PopClip();
            }

            display.Draw(list);
            // Both pictures come from the same list and differ in the switch alone. A colour
            // channel may be off by up to 3 of 255; a single one beyond that fails the round.
            Assert.Equal(0, Picture(false).Zip(Picture(true), (all, seen) => Math.Abs(all - seen)).Count(difference => difference > 3));
        }

        float Next(int from, int to) => from + random.NextSingle() * (to - from);

        byte[] Picture(bool leavesOut)
        {
            display.LeavesOutUnseen = leavesOut;
            using var picture = SKBitmap.Decode(display.TakePicture());
            return picture.Bytes;
        }
    });

    [Fact]
    public void DrawsWhatTheListSays()
    {
        var masked = new Material("masked", "hologram");
        masked.Values.Set("mask", new Texture("black", 1, 1, [0, 0, 0, 255]));
        // The squares lie on blue, which explains the expected colours. Half red over blue gives
        // 7F007F, added red gives FF00FF, and red in gray is 0.299 * 255 = 76, or 4C. A fade of
        // 0.25 leaves 3F of red and BF of blue, which shows that values passed with the sprite win
        // over the material's own 1. An unknown program, a fade without a value and a black mask
        // leave the red as it is.
        var cells = new List<(string Expected, Action<DrawList, Vector3> Add)>
        {
            ("#FF0000", (list, at) => Add(list, at, red)),
            ("#7F007F", (list, at) => Add(list, at, red.WithAlpha(0.5f))),
            ("#FF00FF", (list, at) => Add(list, at, red, Material.Additive)),
            ("#4C4C4C", (list, at) => Add(list, at, red, new Material("gray", "grayscale"))),
            ("#FF0000", (list, at) => Add(list, at, red, new Material("unknown", "no such program"))),
            ("#3F00BF", (list, at) => Add(list, at, red, Faded(1), Faded(0.25f).Values)),
            ("#7F007F", (list, at) => Add(list, at, red, Faded(0.5f))),
            ("#FF0000", (list, at) => Add(list, at, red, new Material("fade", "fade"))),
            ("#FF0000", (list, at) => Add(list, at, red, masked)),
        };

        Window.Run("Test", 400, 400, window =>
        {
            _ = new Stage();
            var texture = new Texture("rows", 1, 2, [255, 0, 0, 255, 0, 255, 0, 255]);
            var patched = new Texture("patched", 4, 4);
            var gone = new Texture("gone", 1, 1, [255, 255, 255, 255]);
            var list = new DrawList();
            // The second frame reuses the list and the textures, so it also shows whether changes
            // after a first drawing arrive. The picture is taken after it.
            for (var frame = 0; frame < 2; frame++)
            {
                list.Clear();
                Begin(list, new Color(0, 0, 1), false);
                for (var i = 0; i < cells.Count; i++)
                    cells[i].Add(list, new Vector3(i * Cell, 0, 0));
                list.AddSprite(new Sprite(texture), new Vector3(0, Cell, 0), Vector3.UnitX * Cell, Vector3.UnitY * Cell, Color.White);
                // Sixteen white pixels of four bytes. White takes on the sprite's colour, so the
                // cell must end up green, the tint of the second frame.
                patched.Update(0, 0, 4, 4, [.. Enumerable.Repeat<byte>(255, 64)]);
                list.AddSprite(new Sprite(patched), new Vector3(Cell, Cell, 0), Vector3.UnitX * Cell, Vector3.UnitY * Cell, frame == 0 ? red : green);
                // Drawn once and then destroyed: the second frame clears to blue and leaves the
                // sprite out, so nothing of it may remain.
                if (frame == 0)
                    list.AddSprite(new Sprite(gone), new Vector3(2 * Cell, Cell, 0), Vector3.UnitX * Cell, Vector3.UnitY * Cell, Color.White);
                else
                    gone.Destroy();
                // The clip covers the lower left 5 by 5 pixels of the cell. The checks below look
                // at (2, 2) inside it and at (2, 8) above it.
                list.PushClip(new Rect(3 * Cell, Cell, 5, 5));
                Add(list, new Vector3(3 * Cell, Cell, 0), red);
                list.PopClip();

                // With depth, what is solid hides what comes later but lies farther away.
                Begin(list, null, true);
                Add(list, new Vector3(0, 2 * Cell, 1), red, isSolid: true);
                Add(list, new Vector3(0, 2 * Cell, 2), green);
                // Marked as solid but see-through, so it must not hide the green behind it. The
                // green is opaque and drawn later, and so covers it fully.
                Add(list, new Vector3(Cell, 2 * Cell, 1), red.WithAlpha(0.4f), isSolid: true);
                Add(list, new Vector3(Cell, 2 * Cell, 2), green);
                Display.Current.Draw(list);
            }

            using var picture = SKBitmap.Decode(Display.Current.TakePicture());
            void Shows(string expected, int column, int row, int x = Cell / 2, int y = Cell / 2)
            {
                // The list counts y upwards, the picture's rows downwards. In a picture 400 high,
                // row 1 with y = 2 is read at 400 - 1 - 20 - 2 = 377.
                var color = picture.GetPixel(column * Cell + x, picture.Height - 1 - row * Cell - y);
                var wanted = SKColor.Parse(expected);
                var distance = Math.Abs(color.Red - wanted.Red) + Math.Abs(color.Green - wanted.Green) + Math.Abs(color.Blue - wanted.Blue);
                Assert.True(distance < 6, $"{color} instead of {expected} in cell {column}, {row}");
            }

            for (var i = 0; i < cells.Count; i++)
                Shows(cells[i].Expected, i, 0);
            // The texture's first row is red and its second green. Green near the bottom and red
            // near the top show that the first row of bytes is the upper one.
            Shows("#00FF00", 0, 1, y: 2);
            Shows("#FF0000", 0, 1, y: Cell - 2);
            Shows("#00FF00", 1, 1);
            Shows("#0000FF", 2, 1);
            Shows("#FF0000", 3, 1, 2, 2);
            Shows("#0000FF", 3, 1, 2, 8);
            Shows("#FF0000", 0, 2);
            Shows("#00FF00", 1, 2);
        });
    }

    [Fact]
    public void AFinishedPictureIsDrawnOnceMoreAndKnowsHowFarAllIs() => Window.Run("Test", 400, 400, _ =>
    {
        var stage = new Stage();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.FieldOfView = 90;
        // The camera and the finishing material hold the same texture object; that is how the haze
        // gets to know the distances.
        camera.Depths = new Texture("depths", 1, 1);
        camera.Finish = new Material("haze", "haze");
        camera.Finish.Values.Set("depths", camera.Depths);
        camera.Finish.Values.Set("color", green);
        // At 90 degrees the view is twice as wide as it is deep. The near box is centred at 0.5 -
        // 2 / 10 = 0.3 of the width and the far one at 0.5 + 40 / 200 = 0.7, the two places read
        // below. The near one stays red, the far one takes the haze's colour entirely.
        AddBox(new Vector3(-2, 0, 5), 2);
        AddBox(new Vector3(40, 0, 100), 40);
        stage.Frame();

        using var picture = SKBitmap.Decode(Display.Current.TakePicture());
        SKColor[] shown = [.. new[] { 0.3f, 0.7f }.Select(share => picture.GetPixel((int)(share * picture.Width), picture.Height / 2))];
        Assert.Equal([new SKColor(230, 0, 0), new SKColor(0, 255, 0)], shown);

        static void AddBox(Vector3 at, float size)
        {
            var box = new SceneObject("Box").AddComponent<Box3D>();
            box.Transform.Position = at;
            (box.Size, box.Color) = (new Vector3(size), red);
        }
    });

    [Fact]
    public void ManyNewTexturesAreTakenOverSeveralFrames() => Window.Run("Test", 400, 400, window =>
    {
        _ = new Stage();
        var list = new DrawList();
        Begin(list, null, false);
        var textures = Enumerable.Range(0, 5).Select(i => new Texture($"{i}", 1024, 1024)).ToList();
        foreach (var texture in textures)
            list.AddSprite(new Sprite(texture), Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Color.White);
        var taken = new List<int>();
        // The same list is drawn three times. A DisplayId other than 0 tells that the display has
        // taken a texture; the counts add up, so 2, 4, 5 means two new ones of this size in a
        // frame, then the one left over.
        for (var frame = 0; frame < 3; frame++)
        {
            Display.Current.Draw(list);
            taken.Add(textures.Count(texture => texture.DisplayId != 0));
        }

        Assert.Equal([2, 4, 5], taken);
    });

    [Fact]
    public void NothingThatThePlayerDoesInASlowFrameIsLost()
    {
        var text = string.Concat(Enumerable.Range(0, 100).Select(i => (char)('ぁ' + i % 80)));
        var heard = new List<InputEvent>();
        var notices = new List<string>();
        // Kept for the checks after Run, when the window can no longer be asked.
        var height = 0;
        Window.Run("Test", 400, 400, window =>
        {
            var stage = new Stage();
            window.Connect(stage);
            height = window.Height;
            stage.Service<InputQueue>().Add(happened =>
            {
                heard.Add(happened);
                return true;
            });
            var closing = false;
            window.CloseRequested += () => closing = true;
            new SceneObject("Hearer").AddComponent<Hearer>().Heard = notices.Add;
            stage.Frame();

            // From here to the loop no frame runs, so the next one meets all these events at once,
            // as after a long stall.
            for (var i = 0; i < 20; i++)
            {
                Push(new SDL_Event { button = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = i, y = 30 } });
                Push(new SDL_Event { button = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = i, y = 30 } });
            }

            PushText(text);
            // The same text as was typed. The check below wants it just once among the text
            // events, so the paste has to arrive as a key alone, with the clipboard unchanged.
            Clipboard.Text = text;
            Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_V, mod = SDL_Keymod.SDL_KMOD_LCTRL, repeat = true } });
            Push(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
            Push(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
            Push(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
            // The quit event was pushed last, so once it is told, the earlier ones have had their
            // turn. The limit is 50 waits of 100 ms, about five seconds.
            for (var i = 0; i < 50 && !closing; i++)
            {
                Thread.Sleep(100);
                stage.Frame();
            }

            Assert.Equal(text, Clipboard.Text);
        });

        Assert.Equal(20, heard.Count(happened => happened.Kind == InputKind.PointerDown));
        Assert.Equal(20, heard.Count(happened => happened.Kind == InputKind.PointerUp));
        // SDL counts y from the top and the game from the bottom: 30 becomes height - 1 - 30.
        Assert.Equal(new Vector2(19, height - 31), heard.Last(happened => happened.Kind == InputKind.PointerUp).Position);
        Assert.Equal(text, string.Concat(heard.Where(happened => happened.Kind == InputKind.Text).Select(happened => happened.Text)));
        Assert.Contains(heard, happened => happened is { Kind: InputKind.KeyDown, Key: Key.V, Control: true, IsRepeated: true });
        Assert.Equal(["pause", "resume"], notices);
    }

    [Fact]
    public void AFailingGameClosesTheWindowAndTellsWhy()
    {
        // The exception must leave Run unchanged, and the display from before has to be the
        // current one again.
        var before = Display.Current;
        var error = Assert.Throws<IOException>(() => Window.Run("Test", 400, 400, _ => throw new IOException("broken")));
        Assert.Equal("broken", error.Message);
        Assert.Same(before, Display.Current);
    }

    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("example.com", false)]
    [InlineData("--version", false)]
    public void OnlyWebAddressesAreOpened(string address, bool opens)
    {
        // A counter stands in for the opener, so no browser starts. The opener is static and is
        // put back for the tests that follow.
        var before = Window.AddressOpener;
        var opened = 0;
        Window.AddressOpener = _ => opened++;
        Assert.Equal(opens, Window.OpenAddress(address));
        Window.AddressOpener = before;
        Assert.Equal(opens ? 1 : 0, opened);
    }

    private static Material Faded(float value)
    {
        var material = new Material("fade", "fade");
        material.Values.Set("_SpriteFade", value);
        return material;
    }

    /// <summary>
    /// Call this before adding anything, as sprites and clips belong to the view begun last. The
    /// origin is the lower left corner, and a smaller z is nearer. Without a clear colour, what
    /// earlier views drew stays.
    /// </summary>
    private static void Begin(DrawList list, Color? clear, bool hasDepth)
    {
        var window = new Rect(0, 0, Display.Current.Width, Display.Current.Height);
        list.BeginView(new DrawView(Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, window.Width, 0, window.Height, -10, 10), window, clear, hasDepth));
    }

    private static void Add(DrawList list, Vector3 at, Color color, Material? material = null, MaterialValues? values = null, bool isSolid = false) =>
        list.AddSprite(null, at, Vector3.UnitX * Cell, Vector3.UnitY * Cell, color, material, values, isSolid);

    /// <summary>
    /// SDL copies the event into its queue, so a pointer to the parameter is enough.
    /// </summary>
    private static unsafe void Push(SDL_Event happened) => SDL_PushEvent(&happened);

    /// <summary>The text stays in memory, as the window reads it later.</summary>
    private static unsafe void PushText(string text) =>
        Push(new SDL_Event { text = new SDL_TextInputEvent { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)Marshal.StringToCoTaskMemUTF8(text) } });

    private sealed class Hearer : Component
    {
        public Action<string> Heard { get; set; } = _ => { };

        protected internal override void OnApplicationPause(bool isPaused) => Heard(isPaused ? "pause" : "resume");
    }
}
