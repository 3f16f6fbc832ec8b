using Brannock.Gallery;
using Brannock.Utility;
using Desktop.Driving;
using Desktop.Pacing;
using Engine;
using Server;

namespace Desktop;

/// <summary>One run of the game: its window or none, its own server, and the frames until somebody quits.</summary>
internal sealed class PlayedGame(Options options) : IDrivenGame
{
    /// <summary>Without a window one frame in so many is put together: most of a frame's time goes there, and "steady" still sees what that leaves behind.</summary>
    private const int HeadlessSpeed = 10;

    private readonly SteppedTime? steppedTime = options.Headless || options.Driven || options.Speed > 1 ? new SteppedTime(options.Date) : null;
    private readonly string content = OwnServer.Content;

    /// <summary>The API that the game plays on instead of its own server's. Where games share one, the journey hands it over, since all users can read a command line.</summary>
    private readonly string? otherServer = options.Paced ? Console.In.ReadLine() ?? "" : options.Server;

    private Task<GameServer>? server;
    private DamagedSaveException? asked;
    private bool hasBegun;
    private volatile bool hasQuit;

    public string PictureFolder => options.Pictures;

    public GameServer? Server => server?.GetAwaiter().GetResult();

    public int Run()
    {
        if (options.Driven)
            Driver.WatchLog();
        else if (!options.Developer)
            KeepTerminalQuiet();
        // The frame that is running ends first, so that settings are saved.
        using var signals = new EndSignals(Quit);
        using var log = options.Log is { } file ? LogFile.Open(file) : null;
        if (otherServer is null && (options.IsPlayed || options.Driven))
            StartServer();
        try
        {
            if (options.Headless)
                Play(null);
            else
                PlayInWindow();
        }
        catch (InvalidOperationException error) when (!hasBegun)
        {
            // No window can be opened. Whatever goes wrong later is the game's own fault, which is told in full.
            Terminal.Say(error.Message);
            return 3;
        }
        finally
        {
            SaveQueue.Finish();
            EndServer();
        }

        if (server is { IsFaulted: true })
            return 3;
        return Preview.HasFailed && !options.Driven ? 1 : 0;
    }

    public string? OpenScreen(string name) =>
        Stage.Current.FindComponent<Gallery>() is { } gallery
            ? gallery.TryOpen(name) ? null : $"the gallery has no page {name}"
            : new SampleScreens(content).Open(name);

    public void Quit() => hasQuit = true;

    private static IEnumerable<LostPlayer> FindOwners(GameServer server) =>
        server.FindOwners().Select(owner => new LostPlayer(owner.Name, owner.SeenAt, () => (server.LetIn(owner.OpenId).ClientId, owner.OpenId)));

    /// <summary>Players read only what went wrong.</summary>
    private static void KeepTerminalQuiet()
    {
        var sink = Log.Sink;
        Log.Sink = (level, line) =>
        {
            if (level == LogLevel.Error)
                sink(level, line);
        };
    }

    private void StartServer() => server = Task.Run(() => OwnServer.StartAsync(options, steppedTime, options.Driven ? Log.Error : Log.Info));

    private void EndServer()
    {
        try
        {
            server?.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait();
        }
        catch (IOException error)
        {
            // The port is taken, or the data cannot be used.
            if (error != asked)
                StartProblem.Tell(error, options);
        }
    }

    private void PlayInWindow()
    {
        using var pictures = new PicturesAhead(Path.Combine(Files.Cache, "start.pictures"));
        WarmUp.Begin();
        GameWindow.Run(Play);
    }

    private void Play(Window? window)
    {
        hasBegun = true;
        var stage = new Stage(steppedTime);
        if (window is not null)
        {
            GameWindow.Connect(window, stage);
            stage.Service<SoundSystem>().TryOpenDevice();
            window.CloseRequested += () => hasQuit = true;
        }

        Localization.CurrentLanguageCode = options.FirstLanguage;
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        if (options.Player is { } kind)
            PreparedDevice.Fill(options.Paced ? Wire.ReadAccount(Console.In) : null, kind, options.FirstLanguage, () => Server);
        var driver = options.Driven ? Driver.Make(this) : null;
        ClientIdHelper.FindLostPlayers = () => server is { IsCompletedSuccessfully: true } ? FindOwners(server.Result) : [];
        Start.Run(options, content, () => otherServer ?? (server!.IsCompletedSuccessfully ? server.Result.ApiAddress.ToString() : null), Quit);
        var next = ChoosePace(stage, driver, window);
        while (!hasQuit && !stage.IsQuitting && (server is not { IsFaulted: true } || AsksToBeginAnew()))
            next();

        stage.RaiseQuit();
    }

    /// <summary>A save that is lost need not be the end. Without a picture of the game there is nobody to ask.</summary>
    private bool AsksToBeginAnew()
    {
        if (server!.Exception!.InnerException is not DamagedSaveException damage || (options.Headless && !options.Driven))
            return false;
        if (asked != damage)
            StartProblem.Ask(asked = damage, () => BeginAnew(damage), Quit);
        return true;
    }

    /// <summary>The player in the damaged save is nobody to the new one.</summary>
    private void BeginAnew(DamagedSaveException damage)
    {
        try
        {
            SaveFolder.Write(options.Data, () =>
            {
                damage.SetAside();
                ClientIdHelper.SetAside();
            });
            StartServer();
        }
        catch (IOException problem)
        {
            server = Task.FromException<GameServer>(problem);
        }
    }

    /// <summary>What makes the next frame, or waits a moment for it.</summary>
    private Action ChoosePace(Stage stage, Driver? driver, Window? window)
    {
        var realPace = options.Speed == 1 ? window?.PaceOf(stage) : null;
        if (steppedTime is null)
            return () => stage.Frame(realPace!.DrawsNext());
        var speed = window is not null ? options.Speed : HeadlessSpeed;
        if (options.Paced)
            return new ToldPace(stage, steppedTime, driver!, speed).Next;
        driver?.Listen();
        return new OwnPace(stage, steppedTime, driver, () => server, () => hasQuit) { Speed = speed, RealPace = realPace }.Next;
    }
}
