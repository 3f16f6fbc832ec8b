using System.Collections.Concurrent;
using System.Globalization;

namespace Brannock.Utility;

/// <summary>Writes the lines of any thread to a log file, without holding those threads up.</summary>
public sealed class LogThread(string logName, string folder)
{
    private readonly BlockingCollection<string> messages = [];

    public void AddMesasge(LoggingLevel logLevel, string message, params object?[] args)
        => messages.Add($"[{DateTime.Now:HH:mm:ss}]{logLevel} {string.Format(CultureInfo.InvariantCulture, message, args)}");

    public void Start() => new Thread(Write) { IsBackground = true, Name = logName }.Start();

    /// <summary>Ends the log once all lines are written.</summary>
    public void Stop() => messages.CompleteAdding();

    private void Write()
    {
        try
        {
            using var file = new StreamWriter(FileUtils.CombinePathInside(FileUtils.EnsurePath(folder), logName + ".log")) { AutoFlush = true };
            foreach (var message in messages.GetConsumingEnumerable())
                file.WriteLine(message);
        }
        catch (Exception error)
        {
            Engine.Log.Error($"Log {logName}", error);
        }
    }
}
