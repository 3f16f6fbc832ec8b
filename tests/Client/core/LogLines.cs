using Engine;

namespace Client.Tests;

/// <summary>Collects what is written to the log during a test.</summary>
internal sealed class LogLines : IDisposable
{
    private readonly List<string> lines = [];
    private readonly Action<LogLevel, string> old = Log.Sink;

    public LogLines()
    {
        Log.Sink = (_, line) =>
        {
            lock (lines)
                lines.Add(line);
        };
    }

    /// <summary>What was written since the last call.</summary>
    public string Take()
    {
        lock (lines)
        {
            var text = string.Join('\n', lines);
            lines.Clear();
            return text;
        }
    }

    public void Dispose() => Log.Sink = old;
}
