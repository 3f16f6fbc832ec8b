using Desktop.Driving;
using Desktop.Pacing;

namespace Desktop.Scripts;

/// <summary>
/// The games of a journey, and the one that takes the next step. A single game has its own server and time.
/// Named games share a server in this process, which outlives their restarts. Each method answers what went wrong, or null.
/// </summary>
internal sealed class Cast : IDisposable
{
    /// <summary>A game's name is its player's too.</summary>
    private const int LongestName = 8;

    private readonly List<GameProcess> games = [];
    private readonly Action<string> logged;
    private readonly bool wantsFaultsMet;
    private string[] commonWords;
    private SharedPace? shared;

    /// <param name="words">The command line.</param>
    /// <param name="logged">Hears each error that a game or the server logs.</param>
    /// <param name="wantsFaultsMet">Whether a fault that has met no request when its server ends is a mistake.</param>
    public Cast(string[] words, Action<string> logged, bool wantsFaultsMet)
    {
        (commonWords, this.logged, this.wantsFaultsMet) = (words, logged, wantsFaultsMet);
        games.Add(Present = new GameProcess("", logged));
    }

    public GameProcess Present { get; private set; }

    /// <summary>What the present game speaks as long as nobody has changed it there.</summary>
    public string FirstLanguage => Read([.. commonWords, .. Present.Words]).FirstLanguage;

    /// <summary>Turns to a named game. What the journey has chosen before the first one holds for all.</summary>
    public string? Choose(string name)
    {
        if (name.Length > LongestName || !name.All(char.IsLetterOrDigit))
            return $"a game's name has at most {LongestName} letters and digits";
        if (shared is null && Share() is { } problem)
            return problem;
        if (games.Find(game => game.Name == name) is not { } known)
            games.Add(known = new GameProcess(name, logged));
        Present = known;
        return null;
    }

    /// <summary>Ends the present game; it starts with these options at its next step.</summary>
    public string? SetOptions(string[] words)
    {
        if (!Options.TryParse(words, out _, out var error))
            return error;
        Present.Words = words;
        return Quit(Present);
    }

    public string? Restart() => Quit(Present) ?? Start(Present);

    public string? Kill()
    {
        Present.Kill();
        return Start(Present);
    }

    public string? Perform(string step) => Begin(step) ?? Finish(Present);

    /// <summary>Hands a step to the present game, which goes on with it while the others take theirs.</summary>
    public string? Begin(string step)
    {
        if ((Finish(Present) ?? Present.End ?? (Present.IsRunning ? null : Start(Present) ?? Present.End)) is { } problem)
            return problem;
        Present.Begin(step);
        return null;
    }

    public string? PerformOnServer(string step) =>
        shared is null ? Perform(step) : ServerSteps.Perform(shared.Server, step.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>Lets time pass between two frames, as it does for a device that sleeps.</summary>
    public string? Skip(TimeSpan time)
    {
        if (shared is null)
            return Perform($"skip {time.Ticks}");
        shared.Next(time);
        return null;
    }

    public string? QuitAll() =>
        games.Select(Finish).Concat(games.Select(Quit)).FirstOrDefault(problem => problem is not null)
        ?? (shared is not null && wantsFaultsMet ? PerformOnServer("faults-met") : null);

    public void Dispose()
    {
        games.ForEach(game => game.Kill());
        shared?.Dispose();
    }

    private static Options Read(string[] words) => Options.TryParse(words, out var options, out var error) ? options : throw new ArgumentException(error);

    private string? Share()
    {
        if (Present.HasEverRun)
            return "a journey of several games names one before its first step";
        commonWords = [.. commonWords, .. Present.Words];
        games.Clear();
        try
        {
            shared = new SharedPace(Read(commonWords), games, line =>
            {
                Console.Error.WriteLine($"Error: {line}");
                logged(line);
            });
            return null;
        }
        catch (IOException error)
        {
            games.Add(Present);
            return $"the server could not start: {error.Message}";
        }
    }

    /// <summary>A prepared player's first start leads on to the home screen, unless they have a deck to choose on the way.</summary>
    private string? Start(GameProcess game)
    {
        var isFirst = !game.HasEverRun;
        var words = WordsOf(game);
        var options = Read(words);
        if (options.Log is { } log)
            (isFirst ? (Action<string>)LogFile.Forget : LogFile.SetAside)(log);
        game.Start(words);
        if (shared is not null)
            game.Send(shared.Server.ApiAddress.ToString());
        if (options.Player is not { } kind)
            return null;
        if (shared is not null)
            game.Send(Wire.WriteAccount(isFirst ? shared.Server.Prepare(kind, game.Name, options.FirstLanguage) : null));
        return isFirst && kind != Server.PreparedPlayer.Pupil ? Ask(game, "enter") ?? PerformOnServer("forget-requests") : null;
    }

    /// <summary>Time goes on from where it was, also across a restart.</summary>
    private string[] WordsOf(GameProcess game)
    {
        string[] words = [.. commonWords, .. game.Words];
        if ((shared?.Time.GetUtcNow() ?? game.Date) is { } date && !(game.HasEverRun && shared is null && Read(words).Date > date))
            words = [.. words, "--date", date.ToString("O")];
        if (shared is null)
            return words;
        var options = Read(words);
        string[] log = options.Log is { } file ? ["--log", $"{file}.{game.Name}"] : [];
        return [.. words, .. log, "--data", Path.Combine(options.Data, "games", game.Name), "--paced"];
    }

    private string? Quit(GameProcess game)
    {
        if (Finish(game) is { } problem)
            return problem;
        if (!game.IsRunning)
        {
            problem = game.HasLeft ? null : game.End;
            game.Kill();
            return problem;
        }

        return (shared is null && wantsFaultsMet ? Ask(game, "faults-met") : null) ?? Ask(game, "quit") ?? game.AwaitEnd();
    }

    private string? Ask(GameProcess game, string step)
    {
        if (game.IsRunning)
            game.Begin(step);
        return Finish(game);
    }

    private string? Finish(GameProcess game)
    {
        while (game.IsBusy)
        {
            if (shared is null)
                game.Hear();
            else
                shared.Next(WorkWatch.Step);
        }

        return game.TakeProblem();
    }
}
