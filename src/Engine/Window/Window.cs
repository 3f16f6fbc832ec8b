using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.ExceptionServices;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The game's window. It has the program's first thread to itself and hears at once what the player does, however slow a frame is:
/// some input methods and typing tools change what a key means right after the press. The game runs on a second thread.
/// </summary>
public sealed unsafe class Window
{
    private readonly ConcurrentQueue<Action> calls = new();
    private readonly SDL_Window* handle;
    private readonly SDL_GLContextState* context;
    private readonly float refreshRate;
    private readonly bool isSoftware;
    private GlDisplay? display;
    private volatile InputQueue? input;
    private volatile Arrivals? arrivals;
    private volatile Area area = new(0, 0, 1, 1, 1, 1);
    private Vector2 shape;
    private volatile bool keepsShape;
    private volatile bool isMinimized;
    private volatile bool hasEnded;
    private long nextFrame;

    private Window(string title, int width, int height)
    {
        shape = new Vector2(width, height);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        var screen = SDL_GetPrimaryDisplay();
        SDL_Rect usable;
        if (SDL_GetDisplayUsableBounds(screen, &usable))
        {
            var fit = Math.Min(1, Math.Min((float)usable.w / width, (float)usable.h / height));
            (width, height) = ((int)(width * fit), (int)(height * fit));
        }

        // Smooth edges in the 3D view cost a graphics card little, but a processor that draws in its place far too much.
        // Where it is known before, no window is opened in vain.
        foreach (var samples in HasGraphicsCard() ? (ReadOnlySpan<int>)[4, 0] : [0])
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, samples > 0 ? 1 : 0);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, samples);
            const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
            handle = SDL_CreateWindow(title, width, height, Flags);
            context = handle == null ? null : SDL_GL_CreateContext(handle);
            if (context != null && (samples == 0 || !DrawsInSoftware()))
                break;
            if (samples == 0)
                throw new InvalidOperationException($"No window with OpenGL 3.3 could be opened: {SDL_GetError()}");
            SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(handle);
        }

        isSoftware = DrawsInSoftware();
        HoldContext(false);
        var mode = SDL_GetCurrentDisplayMode(screen);
        refreshRate = mode == null || mode->refresh_rate < 30 ? 60 : mode->refresh_rate;
        ReadSize();
    }

    /// <summary>The player or the system wants the game to end; raised on the stage's thread.</summary>
    public event Action? CloseRequested;

    /// <summary>Opens an address with the system's browser. Without a window it is only logged.</summary>
    public static Action<string> AddressOpener { get; set; } = address => Log.Info($"Would open {address}");

    /// <summary>The size of the drawing area in pixels.</summary>
    public int Width => area.Width;

    public int Height => area.Height;

    /// <summary>What fills the window around the drawing area, unless a picture does.</summary>
    public Color SideColor { get; private set; } = Color.Black;

    internal SKImage? SidePicture { get; private set; }

    public bool IsMinimized => isMinimized;

    /// <summary>Whether each frame waits for the screen, so that no picture is torn; on from the start.</summary>
    public bool VSync
    {
        set => SDL_GL_SetSwapInterval(value ? 1 : 0);
    }

    /// <summary>Whether frames come no faster than the screen can show them, also where it sets no pace; on from the start.</summary>
    public bool KeepsPace { get; set; } = true;

    /// <summary>Where the drawing area lies in the window.</summary>
    internal Area DrawingArea => area;

    /// <summary>Opens the window, runs the game on a thread of its own and closes the window when the game returns. Call it on the program's first thread.</summary>
    /// <param name="title">The window's title.</param>
    /// <param name="width">The wanted width; the window is smaller where the screen is, in the same proportions.</param>
    /// <param name="height">The wanted height.</param>
    /// <param name="game">Makes its stage, connects it and runs its frames.</param>
    /// <exception cref="InvalidOperationException">There is no screen, or it cannot draw.</exception>
    public static void Run(string title, int width, int height, Action<Window> game)
    {
        // Signals are the program's business.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"There is no screen: {SDL_GetError()}");
        try
        {
            new Window(title, width, height).Run(game);
        }
        finally
        {
            // Not all of SDL: the sound has a thread of its own, which may still be at work.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        }
    }

    /// <summary>Opens a web address outside the game. Answers false for anything that is no http or https address.</summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps))
            return false;
        AddressOpener(uri.AbsoluteUri);
        return true;
    }

    /// <summary>From now on the stage hears what the player does, and of focus, minimising and restoring.</summary>
    public void Connect(Stage stage)
    {
        arrivals = stage.Service<Arrivals>();
        input = stage.Service<InputQueue>();
    }

    /// <summary>A picture that the processor draws takes it some frames' time, and so may be put off for longer.</summary>
    public FramePace PaceOf(Stage stage) => new(stage, TimeSpan.FromMilliseconds(isSoftware ? 50 : 10));

    /// <summary>The first picture takes the driver far longer than any other. After this call, on the game's thread, that time passes beside the first frames.</summary>
    public void WarmUp() => display!.BeginWarmUp();

    /// <summary>From now on the drawing area keeps the proportions that the window was asked for, in the middle of a window of any shape.</summary>
    public void KeepShape(Color sides)
    {
        SideColor = sides;
        keepsShape = true;
        Do(ReadSize);
    }

    /// <summary>Covers the window around the drawing area with a picture, as soon as that is decoded.</summary>
    /// <param name="picture">A picture file's bytes.</param>
    public void ShowAtSides(byte[] picture) => Background.Run(
        () =>
        {
            using var file = SKImage.FromEncodedData(picture);
            return file.ToRasterImage(true);
        },
        image => SidePicture = image);

    internal void Force(ScreenOrientation orientation) => Do(() =>
    {
        var isWide = orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;
        if (isWide != shape.X > shape.Y)
            shape = new Vector2(shape.Y, shape.X);
        ReadSize();
    });

    /// <param name="picture">A picture file's bytes.</param>
    public void SetIcon(byte[] picture) => Do(() =>
    {
        var icon = PictureDecoder.Decode("icon", picture);
        fixed (byte* pixels = icon.TakePixels())
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (IntPtr)pixels, icon.Width * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    });

    /// <summary>The calling thread takes the drawing context or lets go of it; one thread at a time may hold it.</summary>
    internal void HoldContext(bool holds) => SDL_GL_MakeCurrent(handle, holds ? context : null);

    /// <summary>Brings the drawn frame to the screen.</summary>
    internal void Show()
    {
        if (!isMinimized)
            SDL_GL_SwapWindow(handle);
        if (!KeepsPace)
            return;

        // A little faster than the screen, so that this never holds up a frame that the screen itself is waiting for.
        var step = (long)(Stopwatch.Frequency / (isMinimized ? 10 : refreshRate * 1.1));
        var now = Stopwatch.GetTimestamp();
        if (nextFrame > now)
            SDL_DelayNS((ulong)((nextFrame - now) * (1e9 / Stopwatch.Frequency)));
        nextFrame = Math.Max(now, nextFrame) + step;
    }

    /// <summary>Answers true where that cannot be told without a window.</summary>
    private static bool HasGraphicsCard() => !OperatingSystem.IsLinux() || Path.Exists("/dev/dri") || Path.Exists("/dev/nvidiactl") || Path.Exists("/dev/dxg");

    internal static bool DrawsInSoftware()
    {
        var renderer = Api().GetStringS(StringName.Renderer);
        return renderer.Contains("llvmpipe") || renderer.Contains("softpipe") || renderer.Contains("SwiftShader") || renderer.Contains("GDI Generic");
    }

    private static GL Api() => GL.GetApi(name => SDL_GL_GetProcAddress(name));

    private void Run(Action<Window> game)
    {
        ExceptionDispatchInfo? failure = null;
        var thread = new Thread(() =>
        {
            try
            {
                Play(game);
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
            }

            hasEnded = true;
            Wake();
        }, 16 << 20)
        { Name = "Game" };
        thread.Start();
        while (!hasEnded)
        {
            SDL_Event next;
            if (SDL_WaitEvent(&next))
                Handle(next);
            while (calls.TryDequeue(out var call))
                Guard(call);
        }

        thread.Join();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(handle);
        failure?.Throw();
    }

    private void Play(Action<Window> game)
    {
        var before = (Display.Current, Clipboard.System, TextInput.System, AddressOpener);
        HoldContext(true);
        VSync = true;
        Display.Current = display = new GlDisplay(this, Api());
        Clipboard.System = (ReadClipboard, text => Do(() => SDL_SetClipboardText(text)));
        TextInput.System = (StartTextInput, () => Do(() => SDL_StopTextInput(handle)));
        AddressOpener = address => Do(() => SDL_OpenURL(address));
        try
        {
            game(this);
        }
        finally
        {
            (Display.Current, Clipboard.System, TextInput.System, AddressOpener) = before;
            display.EndWarmUp();
            HoldContext(false);
        }
    }

    private void Handle(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Post(new InputEvent(InputKind.PointerMove, PointAt(next.motion.x, next.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                Post(new InputEvent(InputKind.PointerDown, PointAt(next.button.x, next.button.y), next.button.button - 1));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Post(new InputEvent(InputKind.PointerUp, PointAt(next.button.x, next.button.y), next.button.button - 1));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Post(new InputEvent(InputKind.Wheel, PointAt(next.wheel.mouse_x, next.wheel.mouse_y), next.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                PostKey(InputKind.KeyDown, next.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                PostKey(InputKind.KeyUp, next.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Post(new InputEvent(InputKind.Text, Text: next.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Post(new InputEvent(InputKind.Composition, Text: next.edit.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                ReadSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Tell(stage => stage.RaiseFocus(true));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Tell(stage => stage.RaiseFocus(false));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                isMinimized = true;
                Tell(stage => stage.RaisePause(true));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED when isMinimized:
                isMinimized = false;
                Tell(stage => stage.RaisePause(false));
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                Tell(_ => CloseRequested?.Invoke());
                break;
        }
    }

    private void Post(in InputEvent happened) => input?.Post(happened);

    private void PostKey(InputKind kind, in SDL_KeyboardEvent key)
    {
        const SDL_Keymod Control = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;
        Post(new InputEvent(kind, Key: Keys.Of(key.key), Shift: (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, Control: (key.mod & Control) != 0, IsRepeated: key.repeat));
    }

    /// <summary>Tells the stage on its own thread, with the arrivals of its next frame.</summary>
    private void Tell(Action<Stage> notice)
    {
        if (input?.Stage is { } stage)
            arrivals!.Post(() => notice(stage));
    }

    private Vector2 PointAt(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(handle);
        return new Vector2(x * density - area.Left, area.WindowHeight - 1 - y * density - area.Bottom);
    }

    private void ReadSize()
    {
        int pixelsAcross, pixelsUp;
        SDL_GetWindowSizeInPixels(handle, &pixelsAcross, &pixelsUp);
        var size = new Vector2(pixelsAcross, pixelsUp);
        if (keepsShape)
            size = shape * Math.Min(size.X / shape.X, size.Y / shape.Y);
        var (width, height) = (Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));
        area = new Area((pixelsAcross - width) / 2, (pixelsUp - height) / 2, width, height, pixelsAcross, pixelsUp);
    }

    private void StartTextInput(Rect line) => Do(() =>
    {
        var density = SDL_GetWindowPixelDensity(handle);
        var place = new SDL_Rect
        {
            x = (int)((area.Left + line.X) / density),
            y = (int)((area.WindowHeight - area.Bottom - line.Top) / density),
            w = (int)(line.Width / density),
            h = (int)(line.Height / density),
        };
        SDL_SetTextInputArea(handle, &place, place.w);
        if (!SDL_TextInputActive(handle))
            SDL_StartTextInput(handle);
    });

    private string ReadClipboard()
    {
        var text = "";
        using var read = new ManualResetEventSlim();
        Do(() =>
        {
            try
            {
                text = SDL_GetClipboardText() ?? "";
            }
            finally
            {
                read.Set();
            }
        });
        read.Wait();
        return text;
    }

    /// <summary>Does something on the window's thread, where the window system wants it.</summary>
    private void Do(Action call)
    {
        calls.Enqueue(call);
        Wake();
    }

    private static void Wake()
    {
        var wake = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&wake);
    }

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Failure("Window", error);
        }
    }

    /// <summary>In pixels from the window's lower left. It is replaced whole, since two threads read it.</summary>
    internal sealed record Area(int Left, int Bottom, int Width, int Height, int WindowWidth, int WindowHeight);
}
