using System.Collections.Concurrent;

namespace Desktop.Scripts;

/// <summary>The errors that games and server log on a journey, and which of them it has asked for.</summary>
internal sealed class LoggedErrors
{
    private const int LongestTold = 300;

    private readonly ConcurrentQueue<string> errors = new();
    private readonly List<string> allowed = [];

    /// <summary>Whoever has the server misbehave asks for complaints about it, but for no exception.</summary>
    public bool HasSetFaults { get; set; }

    /// <summary>From any thread.</summary>
    public void Add(string error) => errors.Enqueue(error);

    /// <summary>From now on errors with this text in them are meant.</summary>
    public void Allow(string text) => allowed.Add(text);

    /// <summary>The first error since the last call that nobody has asked for.</summary>
    public string? TakeUnasked()
    {
        while (errors.TryDequeue(out var error))
        {
            var isAsked = allowed.Exists(error.Contains) || (HasSetFaults && !error.Contains("Exception", StringComparison.Ordinal));
            if (!isAsked)
                return $"an error was logged: {error[..Math.Min(error.Length, LongestTold)].ReplaceLineEndings(" ")}";
        }

        return null;
    }
}
