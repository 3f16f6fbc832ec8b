using System.Globalization;

/// <summary>
/// Ten battles in a row against the computer, in the real program without a window: each begins soon and runs fast, no frame of it is slow,
/// none leaves anything behind, and a full field that waits makes no garbage. Needs the content to be built.
/// </summary>
internal static class BattleBenchmark
{
    private const int Battles = 10;
    private const double AllowedEntrySeconds = 2;
    private const double AllowedFrameMilliseconds = 16;
    private const double LeastSpeed = 100;

    /// <summary>The server, which runs in the same process, keeps the record of every battle.</summary>
    private const double AllowedGrowth = 1.05;

    public static bool Run()
    {
        using var game = new GameProcess("--headless", "--player", "veteran", "--seed", "1");
        return Judge([.. Enumerable.Range(0, Battles).Select(_ => Fight(game))]) & WatchFullField(game);
    }

    private static bool Judge(Battle[] battles)
    {
        // Without a window the waits of the way in take no time; a player sits through them.
        var entry = battles.Max(battle => battle.Entry.Played + battle.Entry.Real);
        var slowest = battles.Max(battle => battle.Fight.Slowest);
        var speed = battles.Sum(battle => battle.Fight.Played) / battles.Sum(battle => battle.Fight.Real);
        var (first, last) = (battles[0].Home, battles[^1].Home);

        // The buffers of the start are let go only by and by, and would hide what a battle leaves behind.
        var leastBytes = battles.SkipLast(1).Min(battle => battle.Home.Bytes);
        return Report($"from the last tap to the field: {entry:0.00} of {AllowedEntrySeconds} s", entry < AllowedEntrySeconds)
            & Report($"slowest frame of each: {string.Join(' ', battles.Select(battle => $"{battle.Fight.Slowest:0.0}"))} of {AllowedFrameMilliseconds} ms", slowest <= AllowedFrameMilliseconds)
            & Report($"speed: {speed:0} times that of play, at least {LeastSpeed}", speed >= LeastSpeed)
            & Report($"objects after the first and the last: {first.Objects}, {last.Objects}", last.Objects <= first.Objects)
            & Report($"memory at its least and after the last: {leastBytes / 1e6:0.0}, {last.Bytes / 1e6:0.0} MB", last.Bytes <= leastBytes * AllowedGrowth);
    }

    private static bool WatchFullField(GameProcess game)
    {
        ChooseOpponent(game);
        game.Tell("tap YesButton", "wait PlacingSet", "crowd", "run 3");
        var answer = game.Ask("steady 10").Answer;
        return Report($"a steady frame with 18 units: {(answer == "ok" ? "no garbage" : answer)}", answer == "ok");
    }

    private static Battle Fight(GameProcess game)
    {
        ChooseOpponent(game);
        Measure(game);
        var entry = Measure(game, "tap YesButton", "wait BattleStartDisplay");
        Measure(game, "expect-gone BattleStartDisplay");
        var fight = Measure(game, "fight random", "wait HomeButton", "run 8");
        return new Battle(entry, fight, Measure(game, "tap HomeButton", "wait HomeScreen", "run 3"));
    }

    private static void ChooseOpponent(GameProcess game) =>
        game.Tell("tap SingleButton", "wait SoloBattleDialog", "tap npcButton", "wait NpcBattleDifficultyDialog", "tap ItemButton", "wait DeckSelectDialog");

    private static Stretch Measure(GameProcess game, params string[] steps)
    {
        game.Tell(steps);
        var figures = game.Tell("measure").Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2)
            .ToDictionary(pair => pair[0], pair => double.Parse(pair[1], CultureInfo.InvariantCulture));
        return new Stretch(figures["played"], figures["real"], figures["slowest"], figures["objects"], figures["bytes"]);
    }

    private static bool Report(string figure, bool isMet)
    {
        Console.WriteLine($"battle, {figure}: {(isMet ? "met" : "MISSED")}");
        return isMet;
    }

    private sealed record Stretch(double Played, double Real, double Slowest, double Objects, double Bytes);

    private sealed record Battle(Stretch Entry, Stretch Fight, Stretch Home);
}
