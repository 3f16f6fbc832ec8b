/*
 * Carries out one line of a journey in the running game. Perform splits the line, picks a step by
 * its words and returns an enumerator that goes on frame by frame; longer steps yield further
 * enumerators and rely on these having ended before they continue. Waiting goes through Await and
 * failing through FailFor, whose exception carries what was found instead. Gestures and posted
 * keys act on the game, Visible tells what is on the screen, and the driver and the game hold what
 * outlasts a step: meter, flags, server and picture folder.
 */
using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;

namespace Desktop.Driving;

/// <summary>What a journey can do in the running game, the way a player would: through the pointer and the keys. A step that fails throws what was there instead.</summary>
internal sealed class Steps(IDrivenGame game, Driver driver)
{
    /// <summary>
    /// In seconds of the game's clock, the limit for a wait that names none.
    /// </summary>
    private const double Patience = 10;

    /// <summary>
    /// Limits the whole way to the home screen in Enter, and in Listen only the wait for a scenario
    /// to begin.
    /// </summary>
    private const double SecondsToEnter = 120;

    /// <summary>
    /// Shown when no case of Perform fits. It is plain text that the switch does not consult, so a
    /// new step has to be added in both places.
    /// </summary>
    private const string All = "enter, wait NAME [SECONDS], run SECONDS, steady SECONDS, clock [SPAN], tap NAME [TIMES], touch NAME [TIMES], hold NAME [SECONDS], "
        + "drag NAME X Y [SECONDS], drag NAME to OTHER [SECONDS], press NAME, move NAME [SECONDS], release, wheel NAME STEPS, type NAME TEXT, paste NAME TEXT, key NAME, "
        + "expect NAME TEXT, see TEXT, expect-gone NAME, remember WORD NAME, allow-error TEXT, fight [OPTIONS], walkover, follow [OPTIONS], listen [film NAME], "
        + "crowd, measure, tape [FILE], time NAME until SCREEN, open NAME, tree, picture FILE, server PATH FAULT, "
        + "requests [PATH | !PATH]..., game NAME, meanwhile STEP, play OPTIONS, restart, kill, quit";

    /// <summary>
    /// The length of a drag or a move whose line gives no seconds.
    /// </summary>
    private const double DragSeconds = 0.2;

    /// <summary>The game takes what is held for a second as a long press.</summary>
    private const double LongPressSeconds = 1.2;

    /// <summary>What leads from the first picture to the home screen.</summary>
    private static readonly string[] waysIn = ["YesButton", "ScreenButton"];

    /// <summary>
    /// Asked of the current stage at each use and not stored, so it follows Stage.Current.
    /// </summary>
    private static InputQueue Input => Stage.Current.Service<InputQueue>();

    private static SoundSystem Sound => Stage.Current.Service<SoundSystem>();

    /// <summary>A task that ends with the step.</summary>
    public IEnumerator Perform(string line)
    {
        // Runs of blanks vanish here. Where the blanks of a text matter, the step takes it from
        // the line through After: "type Box a  b" has the words "a" and "b", but types "a  b" with
        // both blanks.
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var rest = After(line, 1);
        // The first fitting case wins, so cases with a fixed word stand before those that would
        // take it for a name or a number: "drag A to B" also fits "drag NAME X Y", where "to"
        // would fail as a number, and "expect board" would look for an object called board.
        switch (words)
        {
            case ["enter"]:
                yield return Enter();
                break;
            case ["wait", var name]:
                yield return AwaitObject(name);
                break;
            case ["wait", var name, var seconds]:
                yield return AwaitObject(name, Number(seconds));
                break;
            case ["run", var seconds]:
                yield return Wait.Seconds(Number(seconds));
                break;
            case ["steady", var seconds]:
                yield return WatchGarbage(Number(seconds));
                break;
            case ["tap", var name]:
                yield return Gestures.Press(name, 0);
                break;
            case ["tap", var name, var times]:
                yield return Gestures.TapQuickly(name, (int)Number(times));
                break;
            case ["touch", var name]:
                yield return Gestures.Touch(name);
                break;
            case ["touch", var name, var times]:
                yield return Gestures.Touch(name, (int)Number(times));
                break;
            case ["hold", var name]:
                yield return Gestures.Press(name, LongPressSeconds);
                break;
            case ["hold", var name, var seconds]:
                yield return Gestures.Press(name, Number(seconds));
                break;
            case ["drag", var name, "to", var other]:
                yield return Gestures.DragTo(name, other, DragSeconds);
                break;
            case ["drag", var name, "to", var other, var seconds]:
                yield return Gestures.DragTo(name, other, Number(seconds));
                break;
            case ["press", var name]:
                yield return Gestures.PutDown(name);
                break;
            case ["move", var name]:
                yield return Gestures.MoveTo(name, DragSeconds);
                break;
            case ["move", var name, var seconds]:
                yield return Gestures.MoveTo(name, Number(seconds));
                break;
            case ["release"]:
                yield return Gestures.Lift();
                break;
            case ["drag", var name, var x, var y]:
                yield return Gestures.Drag(name, new Vector2((float)Number(x), (float)Number(y)), DragSeconds);
                break;
            case ["drag", var name, var x, var y, var seconds]:
                yield return Gestures.Drag(name, new Vector2((float)Number(x), (float)Number(y)), Number(seconds));
                break;
            case ["wheel", var name, var steps]:
                yield return Gestures.Wheel(name, (float)Number(steps));
                break;
            // Fits without any text too, and then posts an empty one. "paste" asks for at least
            // one word more.
            case ["type", var name, ..]:
                yield return Type(name, After(line, 2));
                break;
            case ["paste", var name, _, ..]:
                yield return Paste(name, After(line, 2));
                break;
            case ["key", var name]:
                yield return PressKey(name);
                break;
            // Compares at once, without waiting for the board to change. The expected words are
            // joined by single blanks, so the spacing in the line does not count.
            case ["expect", "board", .. var board]:
                FailFor(BoardComparison.Describe() is var shown && shown == string.Join(' ', board) ? null : $"it shows {shown}");
                break;
            case ["expect", var name, _, ..]:
                yield return Expect(name, After(line, 2));
                break;
            // The text must equal a label's whole text as Visible gives it, with line ends turned
            // into blanks; a part of it is not enough.
            case ["see", _, ..]:
                yield return Await(() => Visible.Texts().Contains(rest), () => $"no text like that; there is {List(Visible.Texts().Select(shown => $"\"{shown}\""))}");
                break;
            case ["expect-gone", var name]:
                yield return Await(() => Visible.Find(name) is null, () => "it is still there");
                break;
            case ["fight", .. var options]:
                yield return new Fight(FightOptions.Parse(options), game.Server?.Battles, driver.Meter, TakePicture).Play();
                break;
            // Comparing with true makes a game without a server of its own fail just like one
            // without a battle.
            case ["walkover"]:
                FailFor(game.Server?.Battles.TryGiveWalkover(GameDatabase.Player.OpenID) is true ? null : "no battle is running on the game's own server");
                break;
            case ["listen"]:
                yield return Listen(null);
                break;
            case ["listen", "film", var name]:
                yield return Listen(name);
                break;
            case ["follow", .. var options]:
                yield return new Pupil(TakePicture).Follow(options);
                break;
            case ["read", "board"]:
                Driver.Tell(Wire.Value, BoardComparison.Describe());
                break;
            case ["read", var name]:
                yield return Read(name);
                break;
            // The number counts ticks of 100 nanoseconds, so 10000000 is one second. The step
            // lasts one frame beyond handing the time to the driver.
            case ["skip", var ticks]:
                driver.TimeToSkip = TimeSpan.FromTicks(long.Parse(ticks, CultureInfo.InvariantCulture));
                yield return null;
                break;
            case ["clock"]:
                Print([$"{Stage.Current.Clock.Provider.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff}, frame {Stage.Current.Clock.FrameCount}"]);
                break;
            case ["measure"]:
                Print([driver.Meter.Read()]);
                break;
            case ["tape", var file]:
                Sound.Measure();
                Sound.Tape = new SoundTape(Path.Combine(game.PictureFolder, file));
                break;
            // FailFor throws when no tape runs, so the lines after it can rely on one. The figures
            // are read before the tape is disposed, and clearing it makes a second "tape" without
            // a file fail.
            case ["tape"]:
                FailFor(Sound.Tape is null ? "no tape runs" : null);
                Print([string.Create(CultureInfo.InvariantCulture, $"{Sound.Tape!.Seconds:0.0} s, turned down by more than 3 dB for {Sound.Tape.LimitedSeconds:0.0} s")]);
                Sound.Tape.Dispose();
                Sound.Tape = null;
                break;
            case ["time", var name, "until", var screen]:
                yield return Time(name, screen);
                break;
            case ["crowd"]:
                Fight.Crowd();
                break;
            // OpenScreen answers with the problem, or null when there is none, which is what
            // FailFor takes.
            case ["open", var name]:
                FailFor(game.OpenScreen(name));
                break;
            case ["tree"]:
                Print(Visible.Describe());
                break;
            case ["picture", var file]:
                yield return TakePicture(file);
                break;
            // The words are passed on whole, since ServerSteps chooses by the first one again. A
            // first word added there must be named here as well to reach it.
            case ["server" or "requests" or "forget-requests" or "faults-met", ..]:
                FailFor(ServerSteps.Perform(game.Server, words));
                break;
            case ["quit"]:
                game.Quit();
                break;
            default:
                FailFor("there is no such step, or it needs other words: " + All);
                break;
        }
    }

    /// <summary>What stands behind the first words, with its own spaces.</summary>
    private static string After(string line, int words)
    {
        // Each round drops one word and the blanks behind it: "type Box  a  b" with 2 becomes "Box
        // a  b", then "a  b". Blanks inside the remainder stay, those at the ends of the line are
        // lost, and a line with too few words gives an empty text.
        var rest = line.Trim();
        for (; words > 0; words--)
            rest = rest.IndexOf(' ') is >= 0 and var end ? rest[end..].TrimStart() : "";
        return rest;
    }

    /// <summary>
    /// Reads with a point for decimals whatever the machine's language, so "0.5" is a half
    /// everywhere.
    /// </summary>
    private static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");

    /// <summary>
    /// Null means that all went well, so a check can hand over its answer directly. Code after a
    /// call with a problem does not run.
    /// </summary>
    internal static void FailFor(string? problem)
    {
        if (problem is not null)
            throw new InvalidOperationException(problem);
    }

    /// <summary>
    /// Names a thing once however often it occurs, and stops after 40 to keep a failure readable.
    /// </summary>
    private static string List(IEnumerable<string> names) => string.Join(", ", names.Distinct().Take(40));

    /// <summary>
    /// The indent sets these lines apart from the game's answers, which begin with Wire.Mark.
    /// </summary>
    private static void Print(IEnumerable<string> lines)
    {
        foreach (var line in lines)
            Console.Out.WriteLine("  " + line);
    }

    /// <summary>Lets the game go on until something is so.</summary>
    /// <param name="isSo">Asked in every frame.</param>
    /// <param name="otherwise">Says what is there instead when the time is over.</param>
    /// <param name="seconds">The time.</param>
    internal static IEnumerator Await(Func<bool> isSo, Func<string> otherwise, double seconds = Patience)
    {
        // Measured on the game's clock, not in real time.
        var end = Stage.Current.Clock.Time + seconds;
        // The condition is asked before the time is checked: what is already so costs no frame,
        // and what becomes so in the very frame of the deadline still counts.
        while (!isSo())
        {
            if (Stage.Current.Clock.Time >= end)
                FailFor(otherwise());
            yield return null;
        }
    }

    /// <summary>
    /// An object without a screen component is enough as soon as it is found; a screen must also be
    /// usable, so that the next step does not meet one that is still opening.
    /// </summary>
    internal static IEnumerator AwaitObject(string name, double seconds = Patience) => Await(
        () => Visible.Find(name) is { } found && found.GetComponent<ScreenBase>() is not { IsUsable: false },
        () => $"not there after {seconds} s; there is {List(Visible.Names())}",
        seconds);

    /// <summary>Passes time in which hardly any frame may leave garbage: nothing happens but what always does.</summary>
    private static IEnumerator WatchGarbage(double seconds)
    {
        var end = Stage.Current.Clock.Time + seconds;
        // Room for 100 frames a second and 100 more, so 1100 for ten seconds.
        var frames = new List<long>((int)(seconds * 100) + 100);
        // Lets the frame pass in which the list was made, before the first count is taken.
        yield return null;
        // Counts what this thread allocates, from one resumption to the next; other threads do not
        // enter into it.
        for (var before = GC.GetAllocatedBytesForCurrentThread(); Stage.Current.Clock.Time < end; before = GC.GetAllocatedBytesForCurrentThread())
        {
            yield return null;
            // The count is read before Add and anew after it, so a growing list does not show up
            // as garbage of the game.
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }

        var dirty = frames.Where(bytes => bytes > 0).ToList();
        // More than one frame in twenty is too many: of 100 frames, 5 may be dirty and 6 fail. The
        // average is only taken here, where there is at least one dirty frame.
        if (dirty.Count * 20 > frames.Count)
            FailFor($"{dirty.Count} of {frames.Count} frames leave garbage, {dirty.Average():0} bytes each");
    }

    /// <summary>Prints the real milliseconds from the end of a tap until the window has shown a loaded screen, or its opening.</summary>
    private IEnumerator Time(string name, string screen)
    {
        // The press is complete before the stopwatch starts, so only the release and what follows
        // it are timed.
        yield return Gestures.PutDown(name);
        var began = Stopwatch.GetTimestamp();
        Gestures.LetGo();
        // A screen that is still opening counts as well, so the figure does not include the rest
        // of its opening.
        yield return Await(() => Visible.Find(screen)?.GetComponent<ScreenBase>() is { IsOpening: true } or { IsUsable: true }, () => $"{screen} does not open");
        // Waits for drawing as TakePicture does. The stopwatch is read after these frames, so they
        // are part of the figure.
        driver.IsPosing = true;
        yield return null;
        yield return null;
        driver.IsPosing = false;
        Print([string.Create(CultureInfo.InvariantCulture, $"{Stopwatch.GetElapsedTime(began).TotalMilliseconds:0}")]);
    }

    /// <summary>
    /// The whole text goes in as one event once the object has the focus, not key by key; two
    /// frames pass before the next step.
    /// </summary>
    private static IEnumerator Type(string name, string text)
    {
        yield return Focus(name);
        Input.Post(new InputEvent(InputKind.Text, Text: text));
        yield return null;
        yield return null;
    }

    /// <summary>
    /// Goes through the clipboard and Control+V as a player would, so the text must be on the
    /// clipboard before the keys are posted. It stays there afterwards.
    /// </summary>
    private static IEnumerator Paste(string name, string text)
    {
        yield return Focus(name);
        Clipboard.Text = text;
        Input.Post(new InputEvent(InputKind.KeyDown, Key: Key.V, Control: true));
        Input.Post(new InputEvent(InputKind.KeyUp, Key: Key.V, Control: true));
        yield return null;
        yield return null;
    }

    /// <summary>
    /// Both typing and pasting need this first, since text and keys are posted without naming a
    /// receiver.
    /// </summary>
    private static IEnumerator Focus(string name)
    {
        yield return Gestures.Press(name, 0);
        if (Stage.Current.Service<Keyboard>().Focus is null)
            FailFor("it takes no text");
    }

    /// <summary>
    /// The name is matched with its upper and lower case. Down and up are posted in different
    /// frames, so the key is held for one frame between them.
    /// </summary>
    public static IEnumerator PressKey(string name)
    {
        if (!Enum.TryParse<Key>(name, out var key))
            FailFor($"there is no key \"{name}\"");
        Input.Post(new InputEvent(InputKind.KeyDown, Key: key));
        yield return null;
        Input.Post(new InputEvent(InputKind.KeyUp, Key: key));
        yield return null;
    }

    /// <summary>
    /// Waits for the object and then for its text, each with its own limit, so a failure can take
    /// up to twice Patience.
    /// </summary>
    private static IEnumerator Expect(string name, string text)
    {
        yield return AwaitObject(name);
        // Keeps the text of the last look, so that the failure tells what was shown when the time
        // ran out.
        string? shown = null;
        yield return Await(() => (shown = Visible.TextOf(name)) == text, () => shown is null ? "it shows no text" : $"it shows \"{shown}\"");
    }

    /// <summary>
    /// Waits for a text that is not empty and sends it as an answer. The second look falls in the
    /// same frame as the successful one, so it finds the text again.
    /// </summary>
    private static IEnumerator Read(string name)
    {
        yield return Await(() => Visible.TextOf(name) is { Length: > 0 }, () => "it shows no text");
        Driver.Tell(Wire.Value, Visible.TextOf(name)!);
    }

    /// <summary>Taps through the pages of the scenarios that play or are about to, and saves a picture of each where a film is named.</summary>
    private IEnumerator Listen(string? film)
    {
        const string Mark = "Scenario/NextMark";
        static bool IsPlaying() => MorvekScenra.Instance is { Starter.IsPlaying: true };
        static bool IsPageShown() => Visible.Find(Mark) is not null;

        yield return Await(IsPlaying, () => "no scenario plays", SecondsToEnter);
        for (var page = 1; ; page++)
        {
            // Ends on either a page or the end of the scenario, since no mark appears after the
            // last page. With neither, the wait fails after Patience.
            yield return Await(() => IsPageShown() || !IsPlaying(), () => "the scenario does not go on");
            if (!IsPlaying())
                yield break;
            // Taken before the tap, while the page still stands. The number has two digits, as in
            // "film-01.png" for the first page.
            if (film is not null)
                yield return TakePicture($"{film}-{page:00}.png");
            yield return Gestures.Press(Mark, 0);
        }
    }

    /// <summary>Goes from the start of the game to its home screen as fast as can be, agreeing to the download on the way.</summary>
    private IEnumerator Enter()
    {
        // One limit for the whole way; a button pressed in between does not extend it.
        var end = Stage.Current.Clock.Time + SecondsToEnter;
        // Stays set when the step has ended; nothing in this class turns it off.
        driver.IsInAHurry = true;
        // A usable home screen is not enough while a transition still runs. Without a transition
        // manager, none counts as running.
        while (Visible.Find("HomeScreen")?.GetComponent<ScreenBase>() is not { IsUsable: true } || TransitionManager.Instance?.CurrentTransition is not null)
        {
            if (Stage.Current.Clock.Time >= end)
                FailFor($"the way does not lead home; there is {List(Visible.Texts())}");
            // Touches the first of waysIn that is both visible and within reach. One that is
            // covered or still opening is passed over and tried again in the next round, a tenth
            // of a second later.
            if (Array.Find(waysIn, way => Visible.Find(way) is { } button && Visible.Obstacle(button, out _) is null) is { } open)
                yield return Gestures.Touch(open);
            yield return Wait.Seconds(0.1);
        }
    }

    /// <summary>
    /// Also handed to Fight and Pupil, which take pictures in the course of their own steps.
    /// </summary>
    private IEnumerator TakePicture(string file)
    {
        // What was just changed shows in the next drawn frame.
        driver.IsPosing = true;
        yield return null;
        yield return null;
        driver.IsPosing = false;
        var picture = Display.Current.TakePicture();
        // Without a window there is no picture: nothing is written, and the step says so but does
        // not fail.
        if (picture is not null)
            Files.Write(Path.Combine(game.PictureFolder, file), picture);
        Print([picture is null ? $"no window, no {file}" : file]);
    }
}
