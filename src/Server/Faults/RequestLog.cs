using System.Collections.Concurrent;

namespace Server.Faults;

/// <summary>All requests in the order of their coming, those that met a fault too.</summary>
public sealed class RequestLog
{
    // A game that plays for days must not fill the memory with what nobody reads.
    private const int Longest = 10_000;
    private const int LongestBody = 4096;

    private readonly ConcurrentQueue<LoggedRequest> requests = new();

    /// <summary>The requests since the last call.</summary>
    public IReadOnlyList<LoggedRequest> Take()
    {
        var taken = new List<LoggedRequest>();
        while (requests.TryDequeue(out var request))
            taken.Add(request);
        return taken;
    }

    internal void Add(LoggedRequest request)
    {
        requests.Enqueue(request.Body.Length > LongestBody ? request with { Body = request.Body[..LongestBody] } : request);
        if (requests.Count > Longest)
            requests.TryDequeue(out _);
    }
}
