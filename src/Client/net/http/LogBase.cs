using Brannock.Utility;

/// <summary>The logger of the servers and of the bundle manager. It can keep the latest lines for a developer's screen; it writes no files.</summary>
public class LogBase(string folder, string category, LoggingTarget target, int maxLogs, bool isQueued)
{
    private const int FullQueue = 50;
    private const int DroppedAtOnce = 10;
    private const int LongestQueued = 4000;

    private readonly Queue<string> queue = new();

    public string Folder { get; } = folder;

    public string Category { get; } = category;

    public int MaxLogs { get; } = maxLogs;

    public void SetLoggingTarget(LoggingTarget logTarget) => target = logTarget;

    public bool HasLogTarget(LoggingTarget wanted) => (target & wanted) == wanted;

    /// <summary>May be called from any thread.</summary>
    public void Log(LoggingLevel level, string source, string message)
    {
        var line = $"[{level}]: {source} - {message}";
        if (HasLogTarget(LoggingTarget.Console))
            Write(level, line);
        if (isQueued)
            Keep(line);
    }

    /// <summary>Does nothing: the program keeps the log's file.</summary>
    public void CreateLogFile()
    {
    }

    /// <summary>The latest lines, oldest first.</summary>
    public string[] GetQuereMessage()
    {
        lock (queue)
            return [.. queue];
    }

    private static void Write(LoggingLevel level, string line)
    {
        switch (level)
        {
            case LoggingLevel.Warning:
                Engine.Log.Warning(line);
                break;
            case LoggingLevel.Error:
                Engine.Log.Error(line);
                break;
            default:
                Engine.Log.Info(line);
                break;
        }
    }

    private void Keep(string line)
    {
        lock (queue)
        {
            if (queue.Count > FullQueue)
            {
                for (var i = 0; i < DroppedAtOnce; i++)
                    queue.Dequeue();
            }

            if (line.Length < LongestQueued)
                queue.Enqueue(line);
        }
    }
}
