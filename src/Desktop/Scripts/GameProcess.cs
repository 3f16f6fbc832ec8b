using System.Diagnostics;
using System.Globalization;
using Desktop.Driving;
using Desktop.Pacing;

namespace Desktop.Scripts;

/// <summary>One game of a journey. It runs as a process of its own, so that it can be ended, killed and started again.</summary>
/// <param name="name">Empty for the only game.</param>
/// <param name="logged">Hears each error that the game logs.</param>
internal sealed class GameProcess(string name, Action<string> logged)
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private Process? process;
    private string? problem;

    public string Name => name;

    /// <summary>The options that the journey has given this game.</summary>
    public string[] Words { get; set; } = [];

    public bool IsRunning => process is not null;

    public bool HasEverRun { get; private set; }

    /// <summary>Why it takes no more steps until it is started again; null where the journey itself has ended it.</summary>
    public string? End { get; private set; }

    /// <summary>Whether it has ended in good order, as its exit dialog does it.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>Whether it is carrying out a step.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>The date at the end of its last step.</summary>
    public DateTimeOffset? Date { get; private set; }

    /// <summary>The last text that it was to read.</summary>
    public string Value { get; private set; } = "";

    /// <summary>What a paced game has reported last.</summary>
    public Work Work { get; private set; }

    public void Start(IEnumerable<string> words)
    {
        process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [.. words, "--driven"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            StandardInputEncoding = Wire.Encoding,
            StandardOutputEncoding = Wire.Encoding,
        })!;
        process.StandardInput.AutoFlush = true;
        (HasEverRun, HasLeft, End, Work) = (true, false, null, default);
    }

    /// <summary>Hands over a step without waiting for it.</summary>
    public void Begin(string step)
    {
        IsBusy = true;
        Send(step);
    }

    public void Send(string line)
    {
        try
        {
            process!.StandardInput.WriteLine(line);
        }
        catch (IOException)
        {
            // Nobody hears it any more; the next answer tells why.
        }
    }

    /// <summary>What went wrong with the last step, once.</summary>
    public string? TakeProblem() => Interlocked.Exchange(ref problem, null);

    public void Tick(TimeSpan length) => AskForWork($"{Wire.Tick} {length.Ticks}");

    public void Settle() => AskForWork(Wire.Settle);

    /// <summary>Waits for the game's next answer, and prints what it says before; null when it has ended.</summary>
    public string? Hear()
    {
        while (process!.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Wire.Mark, StringComparison.Ordinal) && line[Wire.Mark.Length..].Split(' ', 2) is [var word, var text])
            {
                Take(word, text);
                return word;
            }

            Console.WriteLine(line);
        }

        process.WaitForExit();
        HasLeft = process.ExitCode == 0;
        End = HasLeft ? "the player has left the game" : $"the game ended with code {process.ExitCode}";
        problem ??= HasLeft ? null : End;
        Forget();
        return null;
    }

    /// <summary>After the step "quit": hears its last words.</summary>
    public string? AwaitEnd()
    {
        if (IsRunning && !process!.WaitForExit(patience))
            return "the game does not end";
        while (IsRunning)
            Hear();
        End = null;
        return TakeProblem();
    }

    public void Kill()
    {
        // It alone: before a whole tree is killed it is stopped, and if we ended just then, the game would stay so for good.
        process?.Kill();
        process?.WaitForExit();
        End = null;
        Forget();
    }

    private void Forget()
    {
        process?.Dispose();
        (process, IsBusy) = (null, false);
    }

    private void AskForWork(string line)
    {
        Send(line);
        while (Hear() is not (Wire.Work or null))
        {
        }
    }

    private void Take(string word, string text)
    {
        switch (word)
        {
            case Wire.Done:
                (IsBusy, Date) = (false, DateTimeOffset.Parse(text, CultureInfo.InvariantCulture));
                break;
            case Wire.Failed:
                (IsBusy, problem) = (false, text);
                break;
            case Wire.Value:
                Value = text;
                break;
            case Wire.Logged:
                logged(text);
                break;
            case Wire.Work:
                var counts = Array.ConvertAll(text.Split(' '), int.Parse);
                Work = new Work(counts[0], counts[1], counts[2]);
                break;
        }
    }
}
