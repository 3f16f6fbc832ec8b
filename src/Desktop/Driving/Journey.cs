using System.Diagnostics;

namespace Desktop.Driving;

/// <summary>
/// Plays a script: starts the game as a process of its own and hands it one step after the other,
/// so that a journey can also end, kill and restart the game. "play OPTIONS" starts it anew with these options besides.
/// </summary>
internal sealed class Journey(string[] gameWords, string script, bool conversation)
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private string[] ownWords = [];
    private Process? game;

    /// <summary>Whether the last step ended the game in good order, as its exit dialog does.</summary>
    private bool hasLeft;

    /// <summary>Runs to the end; the exit code is 1 when a step failed, and one line has named it.</summary>
    public int Run()
    {
        if (!TryOpen(out var steps))
        {
            Console.Error.WriteLine($"There is no journey \"{script}\".");
            return 2;
        }

        using (steps)
        {
            try
            {
                return Play(steps);
            }
            finally
            {
                Kill();
            }
        }
    }

    private int Play(TextReader steps)
    {
        for (var number = 1; steps.ReadLine() is { } line; number++)
        {
            var step = line.Trim();
            if (step.Length == 0 || step[0] == '#')
                continue;
            if (Take(step) is { } problem)
            {
                if (conversation)
                {
                    Console.WriteLine($"error {problem}");
                    continue;
                }

                Console.Error.WriteLine($"{script}:{number}: {step}: {problem}");
                return 1;
            }

            if (conversation)
                Console.WriteLine("ok");
            if (step == "quit")
                return 0;
        }

        return Take("quit") is null ? 0 : 1;
    }

    /// <summary>Carries out one step; answers what went wrong, or null.</summary>
    private string? Take(string step)
    {
        switch (step.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["kill"]:
                Kill();
                Start();
                return null;
            case ["play", .. var words]:
                ownWords = words;
                return Restart();
            case ["restart"]:
                return Restart();
            default:
                return Ask(step);
        }
    }

    private string? Restart()
    {
        if (game is not null && Ask("quit") is { } problem)
            return problem;
        Start();
        return null;
    }

    private string? Ask(string step)
    {
        if (hasLeft)
            return step == "quit" ? null : "the player has left the game";
        if (game is null)
            Start();
        try
        {
            game!.StandardInput.WriteLine(step);
        }
        catch (IOException)
        {
            // Nobody hears the step any more; below it is told why.
        }

        while (game!.StandardOutput.ReadLine() is { } answer)
        {
            if (answer == "ok")
                return step == "quit" ? AwaitEnd() : null;
            if (answer.StartsWith("error ", StringComparison.Ordinal))
                return answer[6..];
            Console.WriteLine(answer);
        }

        game.WaitForExit();
        hasLeft = game.ExitCode == 0;
        return hasLeft ? null : $"the game ended with code {game.ExitCode}";
    }

    private string? AwaitEnd()
    {
        if (!game!.WaitForExit(patience))
            return "the game does not end";
        return game.ExitCode == 0 ? null : $"the game ended with code {game.ExitCode}";
    }

    private void Start()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        foreach (var word in gameWords.Concat(ownWords))
            start.ArgumentList.Add(word);
        start.ArgumentList.Add("--driven");
        game?.Dispose();
        hasLeft = false;
        game = Process.Start(start)!;
        game.StandardInput.AutoFlush = true;
    }

    private void Kill()
    {
        if (game is null || game.HasExited)
            return;
        game.Kill(true);
        game.WaitForExit();
    }

    private bool TryOpen(out TextReader steps)
    {
        steps = Console.In;
        if (script == "-")
            return true;
        var own = Path.Combine(AppContext.BaseDirectory, "journeys", $"{script}.txt");
        var path = File.Exists(script) ? script : own;
        if (!File.Exists(path))
            return false;
        steps = new StreamReader(path);
        return true;
    }
}
