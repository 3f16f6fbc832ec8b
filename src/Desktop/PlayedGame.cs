using System.Reflection;
using System.Runtime.InteropServices;
using Brannock.Gallery;
using Desktop.Driving;
using Engine;
using Server;

namespace Desktop;

/// <summary>One run of the game: its window or none, its own server, and the frames until somebody quits.</summary>
internal sealed class PlayedGame(Options options) : IDrivenGame
{
    private static readonly TimeSpan step = TimeSpan.FromSeconds(1 / 60.0);

    private readonly SteppedTime? steppedTime = options.Headless || options.Speed > 1 ? new SteppedTime() : null;
    private readonly string content = FindContent();
    private Task<GameServer>? server;
    private Driver? driver;
    private bool hasBegun;
    private volatile bool hasQuit;

    public string PictureFolder => options.Pictures;

    public int Run()
    {
        if (options.Driven)
            LogTroubleOnly();
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var log = options.Log is { } file ? LogFile.Open(file) : null;
        Files.Persistent = options.Data;
        Files.Cache = Path.Combine(options.Data, "cache");
        Files.Shipped = Path.Combine(content, "shipped");
        if (options.Server is null)
            server = Task.Run(StartServer);
        try
        {
            if (options.Headless)
                Play(null);
            else
                Window.Run("Ninefold", 720, 1280, Play);
        }
        catch (InvalidOperationException error) when (!hasBegun)
        {
            // No window can be opened. Whatever goes wrong later is the game's own fault, which is told in full.
            Console.Error.WriteLine(error.Message);
            return 3;
        }
        finally
        {
            EndServer();
        }

        return server is { IsFaulted: true } ? 3 : 0;
    }

    public string? OpenScreen(string name) =>
        Stage.Current.FindComponent<Gallery>() is { } gallery
            ? gallery.TryOpen(name) ? null : $"the gallery has no page {name}"
            : new SampleScreens(content).Open(name);

    public string? SetFault(string words) => Server()?.Faults.TryAdd(words, out var error) == false ? error : null;

    public IEnumerable<string> TakeRequests() => Server()?.Requests.Take().Select(request => request.Path) ?? [];

    public void Quit() => hasQuit = true;

    /// <summary>What is delivered with the program; where it was built, the folder that the content builder fills.</summary>
    private static string FindContent()
    {
        var delivered = Path.Combine(AppContext.BaseDirectory, "content");
        return Directory.Exists(delivered)
            ? delivered
            : typeof(PlayedGame).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Content").Value!;
    }

    private void Quit(PosixSignalContext signal)
    {
        // The frame that is running ends first, so that settings are saved.
        signal.Cancel = true;
        hasQuit = true;
    }

    private Task<GameServer> StartServer() => GameServer.StartAsync(new GameServerOptions
    {
        DataFolder = Path.Combine(options.Data, "server"),
        ContentFolder = content,
        Port = options.Port,
        Time = steppedTime ?? TimeProvider.System,
        Log = Log.Info,
    });

    private void EndServer()
    {
        try
        {
            server?.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait();
        }
        catch (IOException error)
        {
            // The port is taken, or the data folder cannot be written.
            Console.Error.WriteLine($"The game's server could not start: {error.Message}");
        }
    }

    private void Play(Window? window)
    {
        hasBegun = true;
        var stage = new Stage(steppedTime);
        if (window is not null)
        {
            window.Connect(stage);
            var icon = Path.Combine(content, "icon.png");
            if (File.Exists(icon))
                window.SetIcon(File.ReadAllBytes(icon));
            stage.Service<SoundSystem>().TryOpenDevice();
            window.CloseRequested += () => hasQuit = true;
        }

        if (options.Language is { } language)
            Localization.CurrentLanguageCode = language;
        if (options.Driven)
            driver = StartDriver(stage);
        Start.Run(options, content, () => options.Server ?? (server!.IsCompletedSuccessfully ? server.Result.ApiAddress.ToString() : null), Quit);
        while (!hasQuit && !stage.IsQuitting && server is not { IsFaulted: true })
        {
            if (steppedTime is null)
                stage.Frame();
            else
                Step(stage, window is null ? 1 : options.Speed);
        }

        stage.RaiseQuit();
    }

    /// <summary>Makes frames of equal length, each when all that is on its way has arrived.</summary>
    private void Step(Stage stage, int count)
    {
        for (var i = 0; i < count && !hasQuit && !stage.IsQuitting; i++)
        {
            while (!hasQuit && driver?.AwaitStep() == false)
            {
            }

            var spin = default(SpinWait);
            while (!hasQuit && IsWorkUnderWay())
                spin.SpinOnce();

            steppedTime!.Advance(step);
            stage.Frame(i == count - 1);
        }
    }

    /// <summary>What a test makes the server hold back does not count: that time has to pass.</summary>
    private bool IsWorkUnderWay()
    {
        var held = server is { IsCompletedSuccessfully: true } ? server.Result.Faults.Held : 0;
        return Background.Count > held || server is { IsCompleted: false };
    }

    private Driver StartDriver(Stage stage)
    {
        var root = new SceneObject("Driver");
        stage.Scenes.Keep(root);
        var made = root.AddComponent<Driver>();
        made.Game = this;
        made.Listen();
        return made;
    }

    /// <summary>Whoever reads a journey's outcome looks for what went wrong.</summary>
    private static void LogTroubleOnly()
    {
        var sink = Log.Sink;
        Log.Sink = (level, line) =>
        {
            if (level != LogLevel.Info)
                sink(level, line);
        };
    }

    private GameServer? Server() => server?.GetAwaiter().GetResult();
}
