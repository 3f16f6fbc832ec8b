using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Desktop;

/// <summary>Keeps every line of a run, those of the game itself included. Each is on the disk at once, so none is lost when the program fails.</summary>
internal sealed partial class LogFile : IDisposable
{
    private const string Earlier = ".before";

    private readonly Action<LogLevel, string> old = Log.Sink;
    private readonly StreamWriter file;

    private LogFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        file = new StreamWriter(path) { AutoFlush = true };
        GameLog.StaysOn = true;
        Log.Sink = Write;
    }

    /// <summary>What opens the game's own server to whoever reads an address. Players show their logs to others.</summary>
    [GeneratedRegex("(?<=://127.0.0.1:[0-9]+/)[0-9a-f]{32}")]
    private static partial Regex Secret { get; }

    /// <summary>Null where no file can be written; the game then runs without.</summary>
    public static LogFile? Open(string path)
    {
        try
        {
            return new LogFile(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"No log is kept: {error.Message}");
            return null;
        }
    }

    /// <summary>Before the game starts again: what the file holds goes to the end of "FILE.before".</summary>
    public static void SetAside(string path)
    {
        if (File.Exists(path))
            File.AppendAllText(path + Earlier, File.ReadAllText(path));
    }

    /// <summary>Before a journey's first start: what an earlier journey has set aside goes.</summary>
    public static void Forget(string path)
    {
        if (File.Exists(path + Earlier))
            File.Delete(path + Earlier);
    }

    public void Dispose()
    {
        Log.Sink = old;
        try
        {
            lock (file)
                file.Dispose();
        }
        catch (IOException error)
        {
            // The disk is full.
            Log.Error($"The log lacks its end: {error.Message}");
        }
    }

    private void Write(LogLevel level, string line)
    {
        if (level != LogLevel.Info)
            old(level, line);
        lock (file)
            file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {level}: {Secret.Replace(line, "…")}"));
    }
}
