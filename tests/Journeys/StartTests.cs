/*
 * Starts the built program as a process of its own and checks what it does with saves, locks,
 * damaged files and odd arguments. Start gives it a fresh temporary folder as home, so the
 * machine's real saves stay out of it. PlayAsync feeds a script through standard input, one step
 * at a time, and waits for each "ok". Tests that call it more than once share the Data folder
 * between runs, so what one game leaves behind is what the next one finds.
 */
using System.Diagnostics;
using System.Reflection;
using Xunit;

/// <summary>How the program deals with its folder, which a journey always has.</summary>
public sealed class StartTests : IDisposable
{
    /// <summary>
    /// The build writes the program's path into this assembly as metadata. Without that entry First
    /// throws, and no test of the class can run.
    /// </summary>
    private static readonly string program = typeof(StartTests).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Game").Value!;

    private readonly string home = Directory.CreateTempSubdirectory("home").FullName;

    private string Data => Path.Combine(home, "data");

    public void Dispose() => Directory.Delete(home, true);

    [Fact(Timeout = 60_000)]
    public async Task Saves_lie_at_home_also_where_nothing_does_yet_and_belong_to_one_game_at_a_time()
    {
        var limit = TestContext.Current.CancellationToken;
        var save = Path.Combine(home, ".local", "share", "ninefold");
        using var first = Start("--headless");
        // The database shows that the first game has got as far as its save. A second game started
        // earlier could win the lock itself.
        while (!File.Exists(Path.Combine(save, "server", "server.db")))
            await Task.Delay(50, limit);
        using var second = Start("--headless");
        // Reading to the end returns once the second game has closed its error output, so it also
        // waits for that game to give up.
        Assert.Contains("already running", await second.StandardError.ReadToEndAsync(limit));

        // What a killed game has locked is free, for the player alone.
        first.Kill();
        await first.WaitForExitAsync(limit);
        // Opening with FileShare.None fails while another process holds the file, and
        // FileMode.Open fails if it is missing. So the lock files outlast the game, but not their
        // locks. The folders must be open to their owner and to nobody else.
        foreach (var folder in (string[])[save, Path.Combine(save, "server")])
        {
            File.Open(Path.Combine(folder, "lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
        }
    }

    [Fact(Timeout = 60_000)]
    public async Task A_game_ends_with_its_journey_also_in_the_middle_of_a_step()
    {
        using var journey = Start("--headless", "--script", "-");
        // The step with "meanwhile" is answered at once, though its run has barely begun. After
        // three answers the journey is therefore still in the middle of it.
        await journey.StandardInput.WriteLineAsync("play --gallery\nrun 1\nmeanwhile run 1000000");
        for (var step = 0; step < 3; step++)
            Assert.Equal("ok", await journey.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
        // This ends the journey's process alone, not those it has started. The read below ends
        // when the last holder of the error output is gone, so a game that lived on would keep the
        // test waiting until its timeout.
        journey.Kill();

        // The game has this open too.
        await journey.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken);
    }

    [Fact(Timeout = 120_000)]
    public async Task Whoever_loses_their_identity_or_their_save_reads_so_and_can_play_on()
    {
        var limit = TestContext.Current.CancellationToken;
        // Each round leaves a save and then empties the identity and its backup, so the next start
        // no longer knows its player. Two days make two saves to choose from, and the later one is
        // offered first.
        foreach (var day in (int[])[1, 2])
        {
            await PlayAsync(limit, $"play --player known --language en --date 2026-06-0{day}T12:00Z", "wait HomeScreen");
            File.WriteAllText(Path.Combine(Data, "__userid"), "");
            File.WriteAllText(Path.Combine(Data, "__userid.bak"), "");
        }

        await PlayAsync(
            limit, "play --language en", "wait StartScreenTop", "tap ScreenButton",
            "see Mina last played here on 2026/6/2 12:00. Do you want to go on?", "tap NoButton",
            "see Mina last played here on 2026/6/1 12:00. Do you want to go on?", "tap YesButton", "expect UserNameText Mina");

        // Every database of the server is overwritten. The game must offer a new beginning and
        // keep the unreadable file under another name, as the last check shows by its content.
        Array.ForEach(Directory.GetFiles(Path.Combine(Data, "server"), "*.db"), file => File.WriteAllText(file, "damaged"));
        await PlayAsync(limit, "play --language en", "tap BeginAnew", "wait StartScreenTop", "tap ScreenButton", "wait StartConsentDialog");
        Assert.Equal("damaged", File.ReadAllText(Path.Combine(Data, "server", "damaged 1.db")));
    }

    [Fact(Timeout = 120_000)]
    public async Task After_an_evening_in_a_wrong_year_the_game_counts_by_its_own_calendar()
    {
        var limit = TestContext.Current.CancellationToken;
        // Leaves a save dated a thousand years ahead. The next run opens the same folder with a
        // date in 2026 and must still count the days left from that date.
        await PlayAsync(limit, "play --player known --language en --date 3026-06-12T12:00Z", "wait HomeScreen");
        await PlayAsync(
            limit, "play --language en --date 2026-06-12T12:00Z", "enter", "tap MissionButton", "wait MissionDialog",
            "tap mainToggle", "see Win your first battle", "tap eventToggle", "see 6 days left");
    }

    [Fact(Timeout = 60_000)]
    public async Task A_copied_checkout_answers_for_itself_whether_it_is_built()
    {
        // The program is copied into a made-up checkout, with the same folders between it and the
        // root, so that it answers for this one and not for the checkout it was built in.
        var programs = Directory.CreateDirectory(Path.Combine(home, "src", "Desktop", "bin")).FullName;
        foreach (var file in Directory.GetFiles(Path.GetDirectoryName(program)!))
            File.Copy(file, Path.Combine(programs, Path.GetFileName(file)));

        var (source, mark) = (Path.Combine(home, "src", "Card.cs"), Path.Combine(home, "build", "played"));
        Directory.CreateDirectory(Path.GetDirectoryName(mark)!);
        File.WriteAllText(Path.Combine(home, "Ninefold.slnx"), "");
        File.WriteAllText(source, "");
        // The mark names the checkout it was made for. A foreign path gives 1, this folder's own
        // gives 0, and a source one minute newer than the mark gives 1 again.
        File.WriteAllText(mark, "/where/it/came/from\n");
        Assert.Equal(1, await AskAsync());
        File.WriteAllText(mark, home + "\n");
        Assert.Equal(0, await AskAsync());
        File.SetLastWriteTimeUtc(source, DateTime.UtcNow.AddMinutes(1));
        Assert.Equal(1, await AskAsync());

        async Task<int> AskAsync()
        {
            using var asked = Process.Start(Path.Combine(programs, Path.GetFileName(program)), "--is-built");
            await asked.WaitForExitAsync(TestContext.Current.CancellationToken);
            return asked.ExitCode;
        }
    }

    [Theory]
    [InlineData("OkDialog", 0)]
    [InlineData("RankingScreen", 1)]
    [InlineData("Nothing", 1)]
    public async Task A_preview_that_cannot_show_its_template_ends_as_a_failure(string template, int code)
    {
        using var game = Start("--headless", "--preview", template, "--picture", Path.Combine(home, "picture.png"));
        // The errors are read before the wait, since a full pipe would stop the game from ending.
        await game.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken);
        await game.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Equal(code, game.ExitCode);
    }

    [Theory]
    [InlineData("--data")]
    [InlineData("--log")]
    [InlineData("--picture")]
    [InlineData("--pictures")]
    public async Task A_place_without_a_name_is_told_in_one_line(string option)
    {
        using var game = Start(option, "");
        // The option and its empty value are shown joined by a space, hence the space before the
        // closing quote.
        Assert.Equal($"\"{option} \" makes no sense here; see ./play --help", (await game.StandardError.ReadToEndAsync()).TrimEnd());
    }

    private async Task PlayAsync(CancellationToken limit, params string[] steps)
    {
        using var game = Start("--headless", "--data", Data, "--script", "-");
        foreach (var step in steps)
        {
            await game.StandardInput.WriteLineAsync(step);
            // The step is compared along with its answer so that a failure names it. A game that
            // has ended gives null instead of "ok".
            Assert.Equal((step, "ok"), (step, await game.StandardOutput.ReadLineAsync(limit)));
        }

        // Closing the input ends the script, and the game with it. Without this the wait would
        // last until the limit.
        game.StandardInput.Close();
        await game.WaitForExitAsync(limit);
    }

    /// <summary>
    /// XDG_DATA_HOME is taken away because it would otherwise decide where saves go, ahead of HOME.
    /// UTC keeps the times shown, such as 12:00, equal to those given in the steps.
    /// </summary>
    private Process Start(params string[] words) => Process.Start(new ProcessStartInfo(program, words)
    {
        RedirectStandardError = true,
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
        WorkingDirectory = home,
        Environment = { ["HOME"] = home, ["XDG_DATA_HOME"] = null, ["TZ"] = "UTC" },
    })!;
}
