using System.Globalization;
using System.Text.RegularExpressions;

namespace Desktop.Scripts;

/// <summary>Plays a script, one step after the other. What reaches beyond one run of one game is done here; the rest is the game's.</summary>
internal sealed partial class Journey : IDisposable
{
    private readonly LoggedErrors errors = new();
    private readonly Dictionary<string, string> remembered = [];
    private readonly string script;
    private readonly Cast cast;

    private Journey(string[] words, string script)
    {
        this.script = script;
        cast = new Cast(words, errors.Add, !IsConversation);
    }

    /// <summary>Whoever sends steps through standard input gets an answer to each, goes on after a failure, and reads the log for themselves.</summary>
    private bool IsConversation => script == "-";

    [GeneratedRegex(@"\$(\w+)")]
    private static partial Regex Mention { get; }

    [GeneratedRegex(@"^\+?(\d{1,6})([smhd])$")]
    private static partial Regex Span { get; }

    /// <summary>Runs to the end; the exit code is 1 when a step failed, and one line has named it.</summary>
    public static int Run(string[] words, string script)
    {
        var path = File.Exists(script) ? script : Path.Combine(AppContext.BaseDirectory, "journeys", $"{script}.txt");
        if (script != "-" && !File.Exists(path))
        {
            Console.Error.WriteLine($"There is no journey \"{script}\".");
            return 2;
        }

        using var journey = new Journey(words, script);
        using var steps = journey.IsConversation ? Console.In : new StreamReader(path);
        return journey.Play(steps);
    }

    public void Dispose() => cast.Dispose();

    private static TimeSpan? ToSpan(string text)
    {
        if (Span.Match(text) is not { Success: true, Groups: var parts })
            return null;
        var unit = parts[2].Value switch { "s" => TimeSpan.FromSeconds(1), "m" => TimeSpan.FromMinutes(1), "h" => TimeSpan.FromHours(1), _ => TimeSpan.FromDays(1) };
        return unit * int.Parse(parts[1].Value, CultureInfo.InvariantCulture);
    }

    private int Play(TextReader steps)
    {
        for (var number = 1; ; number++)
        {
            var line = steps.ReadLine();
            var step = line?.Trim() ?? "quit";
            if (step.Length == 0 || step[0] == '#')
                continue;
            var problem = Take(Mention.Replace(step, mention => remembered.GetValueOrDefault(mention.Groups[1].Value, mention.Value)));
            var error = errors.TakeUnasked();
            if (IsConversation && line is not null)
            {
                Console.WriteLine(problem is null ? "ok" : $"error {problem}");
            }
            else if ((problem ?? (IsConversation ? null : error)) is { } failure)
            {
                Console.Error.WriteLine($"{script}:{number}: {step}: {failure}");
                return 1;
            }

            if (step == "quit")
                return problem is null ? 0 : 1;
        }
    }

    /// <summary>Carries out one step; answers what went wrong, or null.</summary>
    private string? Take(string step)
    {
        var rest = step.Split(' ', 2) is [_, var tail] ? tail.Trim() : "";
        switch (step.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["game", var name]:
                return cast.Choose(name);
            case ["play", .. var words]:
                return cast.SetOptions(words);
            case ["restart"]:
                return cast.Restart();
            case ["kill"]:
                return cast.Kill();
            case ["quit"]:
                return cast.QuitAll();
            case ["meanwhile", _, ..]:
                return cast.Begin(rest);
            case ["clock", var span]:
                return ToSpan(span) is { } time ? cast.Skip(time) : "a span is written like 90s, 15m, 3h or 2d";
            case ["remember", var word, var name]:
                var problem = cast.Perform($"read {name}");
                remembered[word] = cast.Present.Value;
                return problem;
            case ["ja:" or "en:", _, ..]:
                return step.StartsWith(cast.FirstLanguage, StringComparison.Ordinal) ? Take(rest) : null;
            case ["allow-error", _, ..]:
                errors.Allow(rest);
                return null;
            case ["server", _, ..]:
                errors.HasSetFaults = rest != "clear";
                return cast.PerformOnServer(step);
            case ["requests", ..]:
                return cast.PerformOnServer(step);
            default:
                return cast.Perform(step);
        }
    }
}
