namespace Server.Faults;

/// <summary>
/// The faults that tests and journeys have switched on, by path: "home/index" for a call of the API, "content/…" for a file,
/// "socket/websocket" and "chat/websocket" for connections, "rooms:12" for a topic. A path that ends in "*" means all that begin so.
/// </summary>
public sealed class FaultSwitches(TimeProvider time)
{
    private readonly Lock gate = new();
    private readonly List<(string Path, Fault Fault)> faults = [];
    private readonly HashSet<string> unmet = [];
    private int held;

    internal event Action<string>? Added;

    /// <summary>How many requests wait because a fault holds them back. Whoever waits for the server to finish leaves them out.</summary>
    public int Held => Volatile.Read(ref held);

    /// <summary>The paths that were given a fault which no request has met so far.</summary>
    public string[] Unmet
    {
        get
        {
            lock (gate)
                return [.. unmet];
        }
    }

    /// <summary>Switches a fault on in place of the one that this path had.</summary>
    public void Add(string path, Fault fault)
    {
        lock (gate)
        {
            faults.RemoveAll(known => known.Path == path);
            faults.Add((path, fault));
            unmet.Add(path);
        }

        Added?.Invoke(path);
    }

    /// <summary>Reads a line such as "home/index status=500 once", "rooms:* refuse" or "home/index clear"; "clear" alone switches all off.</summary>
    public bool TryAdd(string line, out string error)
    {
        var words = line.Trim().Split(' ', 2);
        error = "";
        if (words is ["clear"])
            Clear();
        else if (words is [_, "clear"])
            Clear(words[0]);
        else if (words.Length < 2)
            error = $"\"{line}\" names no fault";
        else if (Fault.TryParse(words[1], out var fault, out error))
            Add(words[0], fault);
        return error.Length == 0;
    }

    /// <summary>Switches the fault of one path off, or all. What one of them already holds back stays held back.</summary>
    public void Clear(string? path = null)
    {
        lock (gate)
            faults.RemoveAll(known => path is null || known.Path == path);
    }

    /// <summary>The fault that a request on this path meets now; one that is meant for a single request is then used up.</summary>
    internal Fault? Take(string path, Func<Fault, bool>? concerns = null)
    {
        lock (gate)
        {
            var index = faults.FindLastIndex(known => Covers(known.Path, path) && (concerns is null || concerns(known.Fault)));
            if (index < 0)
                return null;
            var fault = faults[index].Fault;
            unmet.Remove(faults[index].Path);
            if (fault.Once)
                faults.RemoveAt(index);
            return fault;
        }
    }

    /// <summary>Holds a request back for a while; without end where the delay is infinite.</summary>
    internal async Task HoldAsync(TimeSpan delay, CancellationToken cancel)
    {
        // The count drops before anything else goes on: a game that steps its own time must not step past the answer.
        var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var isOver = 0;
        void Release()
        {
            if (Interlocked.Exchange(ref isOver, 1) != 0)
                return;
            Interlocked.Decrement(ref held);
            end.SetResult();
        }

        // Counted once its time runs, since whoever sees the count may let that time pass at once.
        await using var timer = time.CreateTimer(_ => Release(), null, delay, Timeout.InfiniteTimeSpan);
        Interlocked.Increment(ref held);
        await using var registration = cancel.Register(Release);
        await end.Task;
        cancel.ThrowIfCancellationRequested();
    }

    private static bool Covers(string pattern, string path) =>
        pattern.EndsWith('*') ? path.StartsWith(pattern.AsSpan(..^1), StringComparison.Ordinal) : path == pattern;
}
