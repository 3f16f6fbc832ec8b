/*
 * Times the game from the launch of its process to a usable home screen and compares that with the
 * time an empty window takes on the same machine. Run first lets a headless game prepare a data
 * folder, then takes the quickest of several empty windows and of several starts. Start drives the
 * game by commands on its standard input, one answer to each, and cuts the time into consecutive
 * parts by the moments of those answers and of lines in the game's log.
 */
using System.Diagnostics;
using System.Globalization;

/// <summary>
/// A known player is at home, with all that they have downloaded, in a few times what an empty window takes. Their taps and what they read on the way are their own
/// time. Needs a screen, be it a virtual one, and the content to be built.
/// </summary>
internal static class StartBenchmark
{
    /// <summary>
    /// A ratio, not seconds: if an empty window takes 0.4 s, the start may take 2.4 s.
    /// </summary>
    private const double Allowed = 6;
    private const int Rounds = 3;

    public static bool Run()
    {
        // All rounds share this folder, so each start finds the player whom KnowPlayer left there.
        var data = Directory.CreateTempSubdirectory("start").FullName;
        try
        {
            KnowPlayer(data);
            var empty = Enumerable.Range(0, Rounds).Min(_ => Seconds(OpenEmptyWindow));
            // The quickest round is taken whole, not the best of each part, so the printed parts
            // add up to the printed total.
            var best = Enumerable.Range(0, Rounds).Select(_ => Start(data)).MinBy(parts => parts.Sum(part => part.Seconds))!;
            var whole = best.Sum(part => part.Seconds);
            var isMet = whole <= Allowed * empty;
            Console.WriteLine($"start to the home screen: {whole:0.00} s, an empty window {empty:0.00} s, {whole / empty:0.0} of {Allowed}: {(isMet ? "met" : "MISSED")}");
            Console.WriteLine("  " + string.Join(", ", best.Select(part => $"{part.Name} {part.Seconds:0.00}")));
            return isMet;
        }
        finally
        {
            Directory.Delete(data, true);
        }
    }

    /// <summary>Leaves a player in the folder who has their deck, their downloads and no news.</summary>
    private static void KnowPlayer(string data)
    {
        using var game = Process.Start(new ProcessStartInfo(GameProcess.Program, ["--headless", "--data", data, "--player", "known", "--language", "ja", "--script", "-"]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        game.StandardInput.WriteLine("run 3\nquit");
        game.WaitForExit();
        // Without a known player the rounds would time something else, so there is no point in
        // going on.
        if (game.ExitCode != 0)
            throw new InvalidOperationException("The player could not be prepared.");
    }

    private static List<(string Name, double Seconds)> Start(string data)
    {
        var log = Path.Combine(data, "start.log");
        var parts = new List<(string Name, double Seconds)>();
        // Taken before the launch, so that the process's own start counts. It is the wall clock,
        // because the log's times are compared with it.
        var last = DateTime.Now;
        using var game = Process.Start(new ProcessStartInfo(GameProcess.Program, ["--data", data, "--log", log, "--driven"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            // As ./play starts it.
            Environment = { ["DOTNET_EnableWriteXorExecute"] = "0" },
        })!;
        var firstFrame = Tell(game, "run 0");
        var caution = Tell(game, "wait StartScreenCaution 60");
        Tell(game, "tap ScreenButton");
        Tell(game, "wait StartScreenTop 60");
        var tap = Tell(game, "tap ScreenButton");
        var home = Tell(game, "wait HomeScreen 60");
        Tell(game, "quit");
        game.WaitForExit();

        // Read only after the game has ended, when its log is complete.
        var lines = File.ReadAllLines(log);
        Pass("runtime and window", firstFrame);
        Pass("server", Told("GameEngineBooter"));
        Pass("settings and first requests", Told("Initialize Sources"));
        Pass("boot bundles", Told("EffectManager"));
        Pass("title", caution);
        // Leaves out the time from the caution to the second tap. With the caution at 2.0 s and
        // the tap at 3.1 s, those 1.1 s belong to no part.
        last = tap;
        Pass("player", Told("Starting Step: CheckBundleVersionStep"));
        // The brackets keep this from matching the line that ended the part before.
        Pass("download check", Told("[CheckBundleVersionStep]"));
        Pass("tables and sounds", Told("## Menu State ##"));
        Pass("home", home);
        return parts;

        // Parts must be passed in order of time. A moment before the last one counts as 0 and does
        // not move it back, or the next part would count that time twice.
        void Pass(string name, DateTime moment)
        {
            parts.Add((name, Math.Max(0, (moment - last).TotalSeconds)));
            last = moment > last ? moment : last;
        }

        // Each line begins with the time of day.
        DateTime Told(string words) => DateTime.ParseExact(lines.First(line => line.Contains(words))[..12], "HH:mm:ss.fff", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Starts this same program with the word that makes it open an empty window, and returns at
    /// its first line. Output that ends without a line gives null and throws as well.
    /// </summary>
    private static void OpenEmptyWindow()
    {
        using var window = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [EmptyWindow.Word]) { RedirectStandardOutput = true })!;
        if (window.StandardOutput.ReadLine() != "ok")
            throw new InvalidOperationException("There is no screen.");
    }

    private static double Seconds(Action action)
    {
        var begin = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }

    /// <summary>Answers when the step was done.</summary>
    private static DateTime Tell(Process game, string step)
    {
        game.StandardInput.WriteLine(step);
        game.StandardInput.Flush();
        // Exactly one line is read for each step, so the game must answer each with one. If it has
        // ended, the answer is null and this throws, naming the step.
        if (game.StandardOutput.ReadLine() is var answer && answer?.StartsWith("\u0001done", StringComparison.Ordinal) != true)
            throw new InvalidOperationException($"{step}: {answer}");
        return DateTime.Now;
    }
}
