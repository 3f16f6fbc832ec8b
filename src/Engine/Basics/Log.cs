namespace Engine;

/// <summary>Where every part of the program says what a developer may want to know. Never throws, and may be called from any thread.</summary>
public static class Log
{
    private static int failures;

    /// <summary>Receives each line; standard error until the program decides otherwise.</summary>
    public static Action<LogLevel, string> Sink { get; set; } = (level, line) => Console.Error.WriteLine($"{level}: {line}");

    /// <summary>How many times <see cref="Failure"/> was called. Whoever waits for the outcome of others' work learns from it that there may be none.</summary>
    public static int Failures => Volatile.Read(ref failures);

    public static void Info(string line) => Write(LogLevel.Info, line);

    public static void Warning(string line) => Write(LogLevel.Warning, line);

    public static void Error(string line) => Write(LogLevel.Error, line);

    public static void Error(string place, Exception error) => Write(LogLevel.Error, $"{place}: {error}");

    /// <summary>Tells of a hook, a task or a callback that was broken off, or of what it asked for and cannot get: what it was to bring about may never come.</summary>
    public static void Failure(string place, Exception error)
    {
        Interlocked.Increment(ref failures);
        Error(place, error);
    }

    private static void Write(LogLevel level, string line)
    {
        try
        {
            Sink(level, line);
        }
        catch (Exception)
        {
            // A log that cannot be written must not stop the game.
        }
    }
}
