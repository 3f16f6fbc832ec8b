using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Brannock.ScreenManagement;
using Engine;

namespace Desktop.Driving;

/// <summary>
/// Carries out steps in the running game, one at a time, the way a player would: through the pointer and the keys.
/// Each step is answered by "ok" or by "error" and what was there instead.
/// </summary>
internal sealed class Driver : Component
{
    private const double FindSeconds = 10;

    private const string Steps = "wait NAME [SECONDS], run SECONDS, steady SECONDS, tap NAME [TIMES], hold NAME [SECONDS], drag NAME X Y [SECONDS], wheel NAME STEPS, type NAME TEXT, "
        + "paste NAME TEXT, key NAME, expect NAME TEXT, see TEXT, expect-gone NAME, open NAME, tree, picture FILE, server PATH FAULT, requests [PATH | !PATH]..., play OPTIONS, restart, kill, quit";

    private readonly ConcurrentQueue<string> steps = new();
    private readonly AutoResetEvent arrived = new(false);
    private string? problem;

    public IDrivenGame Game { get; set; } = null!;

    /// <summary>Whether a step is being carried out; between steps a headless game stands still.</summary>
    public bool IsBusy { get; private set; }

    private InputQueue Input => Stage.Current.Service<InputQueue>();

    /// <summary>Reads steps from standard input until it ends, which ends the game too.</summary>
    public void Listen() => new Thread(() =>
    {
        while (Console.In.ReadLine() is { } line)
            Post(line);
        Post("quit");
    })
    { IsBackground = true }.Start();

    /// <summary>Waits a moment for the next step where none is under way; answers whether there is one.</summary>
    public bool AwaitStep() => IsBusy || !steps.IsEmpty || arrived.WaitOne(100);

    protected override void OnUpdated()
    {
        if (IsBusy || !steps.TryDequeue(out var line))
            return;
        IsBusy = true;
        StartTask(CarryOut(line));
    }

    private static string Numbered(IEnumerable<string> names) => string.Join(", ", names.Distinct().Take(40));

    private void Post(string line)
    {
        steps.Enqueue(line);
        arrived.Set();
    }

    private IEnumerator CarryOut(string line)
    {
        problem = null;
        var space = line.IndexOf(' ');
        var verb = space < 0 ? line : line[..space];
        var rest = space < 0 ? "" : line[(space + 1)..].Trim();
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        yield return Watch(Perform(verb, rest, words));
        Console.Out.WriteLine(problem is null ? "ok" : $"error {problem}");
        Console.Out.Flush();
        IsBusy = false;
    }

    /// <summary>Whatever breaks off a step is what went wrong with it.</summary>
    private IEnumerator Watch(IEnumerator steps)
    {
        while (true)
        {
            try
            {
                if (!steps.MoveNext())
                    yield break;
            }
            catch (Exception error)
            {
                problem = error.Message;
                yield break;
            }

            yield return steps.Current is IEnumerator inner ? Watch(inner) : steps.Current;
        }
    }

    private IEnumerator Perform(string verb, string rest, string[] words)
    {
        if (Begin(verb, rest, words) is { } performance)
            yield return performance;
    }

    private IEnumerator? Begin(string verb, string rest, string[] words)
    {
        switch (verb, words.Length)
        {
            case ("wait", 1 or 2):
                return AwaitObject(words[0], words.Length == 2 ? Number(words[1]) : FindSeconds);
            case ("run", 1):
                return PassTime(Number(words[0]));
            case ("steady", 1):
                return WatchGarbage(Number(words[0]));
            case ("tap", 1):
                return Press(words[0], 0);
            case ("tap", 2):
                return TapQuickly(words[0], (int)Number(words[1]));
            case ("hold", 1 or 2):
                return Press(words[0], words.Length == 2 ? Number(words[1]) : 0.8);
            case ("drag", 3 or 4):
                return Drag(words[0], new Vector2((float)Number(words[1]), (float)Number(words[2])), words.Length == 4 ? Number(words[3]) : 0.2);
            case ("wheel", 2):
                return Wheel(words[0], (float)Number(words[1]));
            case ("type", >= 1):
                return Type(words[0], rest[words[0].Length..].TrimStart());
            case ("paste", >= 2):
                return Paste(words[0], rest[words[0].Length..].TrimStart());
            case ("key", 1):
                return PressKey(words[0]);
            case ("expect", >= 2):
                return Expect(words[0], rest[words[0].Length..].TrimStart());
            case ("see", >= 1):
                return See(rest);
            case ("expect-gone", 1):
                return ExpectGone(words[0]);
            case ("open", 1):
                problem = Game.OpenScreen(words[0]);
                return null;
            case ("tree", 0):
                PrintTree();
                return null;
            case ("picture", 1):
                return TakePicture(words[0]);
            case ("server", >= 2):
                problem = Game.SetFault(rest);
                return null;
            case ("requests", 0):
                foreach (var path in Game.TakeRequests())
                    Console.Out.WriteLine("  " + path);
                return null;
            case ("requests", _):
                problem = CompareRequests(words);
                return null;
            case ("quit", 0):
                Game.Quit();
                return null;
            default:
                problem = "there is no such step, or it needs other words: " + Steps;
                return null;
        }
    }

    private double Number(string text)
    {
        if (double.TryParse(text, CultureInfo.InvariantCulture, out var number))
            return number;
        problem = $"\"{text}\" is no number";
        return 0;
    }

    private static IEnumerator PassTime(double seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    /// <summary>Passes time in which hardly any frame may leave garbage: nothing happens but what always does.</summary>
    private IEnumerator WatchGarbage(double seconds)
    {
        var end = Stage.Current.Clock.Time + seconds;
        var frames = new List<long>((int)(seconds * 100) + 100);
        yield return null;
        for (var before = GC.GetAllocatedBytesForCurrentThread(); Stage.Current.Clock.Time < end; before = GC.GetAllocatedBytesForCurrentThread())
        {
            yield return null;
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }

        var dirty = frames.Where(bytes => bytes > 0).ToList();
        if (dirty.Count * 20 > frames.Count)
            problem = $"{dirty.Count} of {frames.Count} frames leave garbage, {dirty.Average():0} bytes each";
    }

    private IEnumerator AwaitObject(string name, double seconds)
    {
        var end = Stage.Current.Clock.Time + seconds;
        while (Visible.Find(name) is not { } found || found.GetComponent<ScreenBase>() is { IsUsable: false })
        {
            if (Stage.Current.Clock.Time >= end)
            {
                problem = $"not there after {seconds} s; there is {Numbered(Visible.Names())}";
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>Waits until a control can be touched and leaves its place.</summary>
    private IEnumerator Reach(string name, Action<Vector2> reached)
    {
        yield return AwaitObject(name, FindSeconds);
        if (problem is not null)
            yield break;
        var end = Stage.Current.Clock.Time + FindSeconds;
        string? obstacle;
        Vector2 place = default;
        while ((obstacle = Visible.Find(name) is { } target ? Visible.Obstacle(target, out place) : "it is gone") is not null)
        {
            if (Stage.Current.Clock.Time >= end)
            {
                problem = obstacle;
                yield break;
            }

            yield return null;
        }

        reached(place);
    }

    private IEnumerator Press(string name, double seconds)
    {
        Vector2 place = default;
        yield return Reach(name, found => place = found);
        if (problem is not null)
            yield break;
        Input.Post(new InputEvent(InputKind.PointerMove, place));
        Input.Post(new InputEvent(InputKind.PointerDown, place));
        yield return null;
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
        Input.Post(new InputEvent(InputKind.PointerUp, place));
        yield return null;
        yield return null;
    }

    /// <summary>Taps so fast that all arrives within one frame.</summary>
    private IEnumerator TapQuickly(string name, int count)
    {
        Vector2 place = default;
        yield return Reach(name, found => place = found);
        for (var i = 0; i < count && problem is null; i++)
        {
            Input.Post(new InputEvent(InputKind.PointerDown, place));
            Input.Post(new InputEvent(InputKind.PointerUp, place));
        }

        yield return null;
        yield return null;
    }

    /// <summary>Drags by canvas units within some seconds, so that speed matters as it does for a hand.</summary>
    private IEnumerator Drag(string name, Vector2 way, double seconds)
    {
        Vector2 place = default;
        yield return Reach(name, found => place = found);
        if (problem is not null)
            yield break;
        way *= Display.Current.Height / Canvas.ReferenceSize.Y;
        Input.Post(new InputEvent(InputKind.PointerDown, place));
        yield return null;
        var start = Stage.Current.Clock.Time;
        for (var part = 0f; part < 1; part = (float)Math.Min(1, (Stage.Current.Clock.Time - start) / seconds))
        {
            Input.Post(new InputEvent(InputKind.PointerMove, place + way * part));
            yield return null;
        }

        Input.Post(new InputEvent(InputKind.PointerMove, place + way));
        Input.Post(new InputEvent(InputKind.PointerUp, place + way));
        yield return null;
        yield return null;
    }

    private IEnumerator Wheel(string name, float steps)
    {
        yield return Reach(name, place => Input.Post(new InputEvent(InputKind.Wheel, place, steps)));
        yield return null;
    }

    private IEnumerator Type(string name, string text)
    {
        yield return Press(name, 0);
        if (!CanType())
            yield break;
        Input.Post(new InputEvent(InputKind.Text, Text: text));
        yield return null;
        yield return null;
    }

    private IEnumerator Paste(string name, string text)
    {
        yield return Press(name, 0);
        if (!CanType())
            yield break;
        Clipboard.Text = text;
        Input.Post(new InputEvent(InputKind.KeyDown, Key: Key.V, Control: true));
        Input.Post(new InputEvent(InputKind.KeyUp, Key: Key.V, Control: true));
        yield return null;
        yield return null;
    }

    private bool CanType()
    {
        if (problem is null && Stage.Current.Service<Keyboard>().Focus is null)
            problem = "it takes no text";
        return problem is null;
    }

    private IEnumerator PressKey(string name)
    {
        if (!Enum.TryParse<Key>(name, out var key))
        {
            problem = $"there is no key \"{name}\"";
            yield break;
        }

        Input.Post(new InputEvent(InputKind.KeyDown, Key: key));
        yield return null;
        Input.Post(new InputEvent(InputKind.KeyUp, Key: key));
        yield return null;
    }

    private IEnumerator Expect(string name, string text)
    {
        yield return AwaitObject(name, FindSeconds);
        var end = Stage.Current.Clock.Time + FindSeconds;
        while (problem is null && Visible.TextOf(name) is var shown && shown != text)
        {
            if (Stage.Current.Clock.Time >= end)
                problem = shown is null ? "it shows no text" : $"it shows \"{shown}\"";
            yield return null;
        }
    }

    private IEnumerator See(string text)
    {
        var end = Stage.Current.Clock.Time + FindSeconds;
        while (!Visible.Texts().Contains(text))
        {
            if (Stage.Current.Clock.Time >= end)
            {
                problem = $"no text like that; there is {Numbered(Visible.Texts().Select(shown => $"\"{shown}\""))}";
                yield break;
            }

            yield return null;
        }
    }

    private IEnumerator ExpectGone(string name)
    {
        var end = Stage.Current.Clock.Time + FindSeconds;
        while (Visible.Find(name) is not null)
        {
            if (Stage.Current.Clock.Time >= end)
            {
                problem = "it is still there";
                yield break;
            }

            yield return null;
        }
    }

    private IEnumerator TakePicture(string file)
    {
        // What was just changed shows in the next drawn frame.
        yield return null;
        yield return null;
        if (Display.Current.TakePicture() is { } picture)
            Files.Write(Path.Combine(Game.PictureFolder, file), picture);
        else
            Console.Out.WriteLine($"  no window, no {file}");
    }

    /// <summary>Each path must have been asked for as often as it is named, in this order among the named ones; those after "!" never.</summary>
    private string? CompareRequests(string[] words)
    {
        var seen = Game.TakeRequests().ToList();
        var named = seen.Where(path => words.Contains(path) || words.Contains("!" + path)).ToList();
        return named.SequenceEqual(words.Where(word => word[0] != '!')) ? null : $"the server has seen {string.Join(' ', seen)}";
    }

    private static void PrintTree()
    {
        foreach (var line in Visible.Describe())
            Console.Out.WriteLine("  " + line);
    }
}
