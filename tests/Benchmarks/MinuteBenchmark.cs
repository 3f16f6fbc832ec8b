using System.Diagnostics;

/// <summary>Without a window, a minute of the gallery's liveliest pages is over in three seconds. Needs the content to be built.</summary>
internal static class MinuteBenchmark
{
    private const double Allowed = 3;

    public static bool Run()
    {
        using var game = new GameProcess("--gallery", "--headless");
        game.Tell("wait Gallery");
        return Measure(game, "TweensPage") & Measure(game, "BoardPage");
    }

    private static bool Measure(GameProcess game, string page)
    {
        game.Tell($"open {page}");
        var begin = Stopwatch.GetTimestamp();
        game.Tell("run 60");
        var seconds = Stopwatch.GetElapsedTime(begin).TotalSeconds;
        Console.WriteLine($"a minute of {page}: {seconds:0.0} of {Allowed} s: {(seconds <= Allowed ? "met" : "MISSED")}");
        return seconds <= Allowed;
    }
}
