using System.Collections;
using System.Collections.Concurrent;
using Engine;

namespace Desktop.Driving;

/// <summary>Takes steps from standard input, one at a time. Each is answered by "ok" or by "error" and what was there instead.</summary>
internal sealed class Driver : Component
{
    private readonly ConcurrentQueue<string> lines = new();
    private readonly AutoResetEvent arrived = new(false);

    public IDrivenGame Game { get; set; } = null!;

    /// <summary>Whether a step is being carried out; between steps a headless game stands still.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Reads steps from standard input until it ends, which ends the game too.</summary>
    public void Listen() => new Thread(() =>
    {
        while (Console.In.ReadLine() is { } line)
            Post(line);
        Post("quit");
    })
    { IsBackground = true }.Start();

    /// <summary>Waits a moment for the next step where none is under way; answers whether there is one.</summary>
    public bool AwaitStep() => IsBusy || !lines.IsEmpty || arrived.WaitOne(100);

    protected override void OnUpdated()
    {
        if (IsBusy || !lines.TryDequeue(out var line))
            return;
        IsBusy = true;
        StartTask(CarryOut(new Steps(Game).Perform(line)));
    }

    private void Post(string line)
    {
        lines.Enqueue(line);
        arrived.Set();
    }

    /// <summary>Whatever breaks off a step, or one of those that it is made of, is what went wrong with it.</summary>
    private IEnumerator CarryOut(IEnumerator step)
    {
        var answer = "ok";
        var running = new Stack<IEnumerator>([step]);
        while (running.TryPeek(out var current))
        {
            try
            {
                if (!current.MoveNext())
                {
                    running.Pop();
                    continue;
                }
            }
            catch (Exception error)
            {
                answer = $"error {error.Message}";
                break;
            }

            if (current.Current is IEnumerator inner)
                running.Push(inner);
            else
                yield return current.Current;
        }

        Console.Out.WriteLine(answer);
        Console.Out.Flush();
        IsBusy = false;
    }
}
