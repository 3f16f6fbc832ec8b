using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Brannock.Utility;

/// <summary>Logs with the caller's name, and to files of their own.</summary>
public static class LoggingUtils
{
    private static readonly Dictionary<string, LogThread> loggers = [];

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Log(object? message)
    {
        var caller = new StackFrame(1).GetMethod();
        Engine.Log.Info($"{caller?.DeclaringType?.FullName}.{caller?.Name}(): {message}");
    }

    /// <summary>The log file of a name, which is begun anew in each run.</summary>
    public static LogThread GetLog(string logName)
    {
        lock (loggers)
        {
            if (!loggers.TryGetValue(logName, out var logger))
            {
                loggers[logName] = logger = new LogThread(logName, FileUtils.CombinePath(Files.Persistent, "logs_standalone"));
                logger.Start();
            }

            return logger;
        }
    }

    /// <summary>The logs end with the program.</summary>
    public static void StopAllLogs()
    {
    }
}
