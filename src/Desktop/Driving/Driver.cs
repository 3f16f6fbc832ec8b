using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using Brannock.Utility;
using Engine;

namespace Desktop.Driving;

/// <summary>Takes steps from standard input, one at a time. Each is answered as done, or as failed with what was there instead.</summary>
internal sealed class Driver : Component
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>They wait for the next answer: between steps nobody reads the pipe, and a full one would block whoever logs.</summary>
    private static readonly ConcurrentQueue<string> errors = new();

    private readonly ConcurrentQueue<string> lines = new();
    private readonly AutoResetEvent arrived = new(false);
    private IDrivenGame game = null!;

    /// <summary>Whether a step is being carried out; between steps a headless game stands still.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Set by a step that nobody wants to watch, until it ends.</summary>
    public bool IsInAHurry { get; set; }

    /// <summary>Set while a picture is about to be taken: every frame is drawn, whatever the speed.</summary>
    public bool IsPosing { get; set; }

    /// <summary>Set by a step: so much time passes before the next frame.</summary>
    public TimeSpan TimeToSkip { private get; set; }

    public Meter Meter { get; } = new();

    public static Driver Make(IDrivenGame game)
    {
        var root = new SceneObject("Driver");
        Stage.Current.Scenes.Keep(root);
        var driver = root.AddComponent<Driver>();
        driver.game = game;
        return driver;
    }

    /// <summary>Whoever reads a journey's outcome looks for what went wrong: the rest of the log is left out, and the journey hears of each error.</summary>
    public static void WatchLog()
    {
        var sink = Log.Sink;
        Log.Sink = (level, line) =>
        {
            if (level != LogLevel.Info)
                sink(level, line);
            if (level == LogLevel.Error)
                errors.Enqueue(line);
        };
        AppDomain.CurrentDomain.ProcessExit += (_, _) => TellErrors();
    }

    /// <summary>Answers the journey; from any thread.</summary>
    public static void Tell(string word, string text)
    {
        TellErrors();
        Write(word, text);
    }

    private static void TellErrors()
    {
        while (errors.TryDequeue(out var line))
            Write(Wire.Logged, line);
    }

    private static void Write(string word, string text) => Console.Out.WriteLine($"{Wire.Mark}{word} {text.ReplaceLineEndings(" ")}");

    public TimeSpan TakeTimeToSkip()
    {
        var time = TimeToSkip;
        TimeToSkip = TimeSpan.Zero;
        return time;
    }

    public void Post(string line)
    {
        lines.Enqueue(line);
        arrived.Set();
    }

    /// <summary>Reads steps from standard input. That ends with the journey, however it does, and the game then leaves its step and ends too.</summary>
    public void Listen() => new Thread(() =>
    {
        while (Console.In.ReadLine() is { } line)
            Post(line);
        game.Quit();

        // Nobody else would end a game that hangs.
        Thread.Sleep(patience);
        Process.GetCurrentProcess().Kill();
    })
    { IsBackground = true }.Start();

    /// <summary>Waits a moment for the next step where none is under way; answers whether there is one.</summary>
    public bool AwaitStep()
    {
        // The signal may still be that of a step that was seen before it.
        if (!IsBusy && lines.IsEmpty)
            arrived.WaitOne(100);
        return IsBusy || !lines.IsEmpty;
    }

    protected override void OnUpdated()
    {
        if (IsBusy || !lines.TryDequeue(out var line))
            return;
        IsBusy = true;
        StartTask(CarryOut(new Steps(game, this).Perform(line)));
    }

    /// <summary>Whatever breaks off a step, or one of those that it is made of, is what went wrong with it.</summary>
    private IEnumerator CarryOut(IEnumerator step)
    {
        string? problem = null;
        var running = new Stack<IEnumerator>([step]);
        while (running.TryPeek(out var current))
        {
            try
            {
                if (!current.MoveNext())
                {
                    running.Pop();
                    continue;
                }
            }
            catch (Exception error)
            {
                problem = error.Message;
                break;
            }

            if (current.Current is IEnumerator inner)
                running.Push(inner);
            else
                yield return current.Current;
        }

        // What a step has begun it also ends, wherever it breaks off.
        foreach (var broken in running.OfType<IDisposable>())
            broken.Dispose();

        // A journey that kills the game next relies on what this step has changed.
        SaveQueue.Finish();
        Tell(problem is null ? Wire.Done : Wire.Failed, problem ?? Stage.Current.Clock.Provider.GetUtcNow().ToString("O"));
        IsBusy = IsInAHurry = false;
    }
}
