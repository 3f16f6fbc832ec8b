using System.Diagnostics;
using System.Reflection;

/// <summary>Without a window, a minute of the gallery's liveliest pages is over in three seconds. Needs the content to be built.</summary>
internal static class MinuteBenchmark
{
    private const double Allowed = 3;

    public static bool Run()
    {
        var program = typeof(MinuteBenchmark).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Game").Value!;
        var data = Directory.CreateTempSubdirectory("minute").FullName;
        var start = new ProcessStartInfo(program, ["--gallery", "--headless", "--data", data, "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var game = Process.Start(start)!;
        game.BeginErrorReadLine();
        try
        {
            Tell(game, "wait Gallery");
            return Measure(game, "TweensPage") & Measure(game, "BoardPage");
        }
        finally
        {
            Tell(game, "quit");
            game.WaitForExit();
            Directory.Delete(data, true);
        }
    }

    private static bool Measure(Process game, string page)
    {
        Tell(game, $"open {page}");
        var begin = Stopwatch.GetTimestamp();
        Tell(game, "run 60");
        var seconds = Stopwatch.GetElapsedTime(begin).TotalSeconds;
        Console.WriteLine($"a minute of {page}: {seconds:0.0} of {Allowed} s: {(seconds <= Allowed ? "met" : "MISSED")}");
        return seconds <= Allowed;
    }

    private static void Tell(Process game, string step)
    {
        game.StandardInput.WriteLine(step);
        if (game.StandardOutput.ReadLine() is var answer && answer != "ok")
            throw new InvalidOperationException($"{step}: {answer}");
    }
}
