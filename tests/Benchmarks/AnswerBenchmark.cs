/*
 * Measures in a running game how long a tap takes to show something, and judges the median for
 * each screen against a limit. Run goes through the tabs twice in a round, first timing the
 * loading screen and then the tab's own screen, and after that through the dialogs. Only the first
 * kind of tab time and the dialog times are judged; the other is printed.
 */
using System.Globalization;

/// <summary>
/// Within a tenth of a second of a tap the window shows the dialog, with what the server has to say for it, or for a tab the loading screen that fades over.
/// Needs a screen, and the content to be built.
/// </summary>
internal static class AnswerBenchmark
{
    private const double Allowed = 100;
    private const int Rounds = 5;

    /// <summary>
    /// Home comes last, so a round of tabs ends there, and the next pass begins with a real change
    /// to the shop.
    /// </summary>
    private static readonly (string Button, string Screen)[] tabs =
    [
        ("Footer/Shop", "ShopScreen"), ("Footer/Deck", "CardScreen"), ("Footer/Search", "SearchScreen"), ("Footer/Social", "SocialScreen"), ("Footer/Home", "HomeScreen"),
    ];

    private static readonly (string Button, string Screen)[] dialogs =
    [
        ("SettingsButton", "GameOptionDialog"), ("SingleButton", "SoloBattleDialog"), ("MissionButton", "MissionDialog"), ("PresentBoxButton", "PresentBoxDialog"),
    ];

    public static bool Run()
    {
        using var game = new GameProcess("--player", "known");
        var (answers, changes) = (new List<Time>(), new List<Time>());
        for (var round = 0; round < Rounds; round++)
        {
            answers.AddRange(tabs.Select(tab => Measure(game, tab.Button, "LoadingScreen", tab.Screen)));
            changes.AddRange(tabs.Select(tab => Measure(game, tab.Button, tab.Screen, tab.Screen)));
            foreach (var (button, screen) in dialogs)
            {
                answers.Add(Measure(game, button, screen, screen));
                // The dialog has to be gone before the next button is tapped.
                game.Tell("key Escape", $"expect-gone {screen}");
            }
        }

        Console.WriteLine($"a tab can be used after both fades, in {Median(changes)} ms");
        // Counting the misses, unlike stopping at the first, prints a line for every screen.
        return answers.GroupBy(time => time.Screen).Count(screen => !Report(screen.Key, [.. screen])) == 0;
    }

    private static Time Measure(GameProcess game, string button, string shown, string screen) =>
        new(screen, double.Parse(game.Tell($"time {button} until {shown}", $"wait {screen}", "run 1"), CultureInfo.InvariantCulture));

    /// <summary>
    /// With five times this is the third smallest, so one slow first round can't decide the result.
    /// </summary>
    private static double Median(List<Time> times) => times.Select(time => time.Milliseconds).Order().ElementAt(times.Count / 2);

    private static bool Report(string screen, List<Time> times)
    {
        var isMet = Median(times) <= Allowed;
        Console.WriteLine($"{screen} answers in {Median(times)} of {Allowed} ms (the first time {times[0].Milliseconds}): {(isMet ? "met" : "MISSED")}");
        return isMet;
    }

    private sealed record Time(string Screen, double Milliseconds);
}
