using Engine;

namespace Client.Tests;

/// <summary>Collects what a test's own thread writes to the log, since tests run side by side.</summary>
internal sealed class LogLines : IDisposable
{
    [ThreadStatic]
    private static List<string>? lines;

    static LogLines()
    {
        var old = Log.Sink;
        Log.Sink = (level, line) =>
        {
            if (lines is null)
                old(level, line);
            else
                lines.Add(line);
        };
    }

    public LogLines() => lines = [];

    /// <summary>What was written since the last call.</summary>
    public string Take()
    {
        var text = string.Join('\n', lines!);
        lines!.Clear();
        return text;
    }

    public void Dispose() => lines = null;
}
