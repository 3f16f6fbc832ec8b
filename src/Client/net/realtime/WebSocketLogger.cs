/*
 * Translates the protocol library's log levels into the game's and passes the lines on to LogBase.
 * WebSocketServer.SetLogging creates it, and the socket receives it in its options.
 */
using Brannock.Relay;
using Brannock.Utility;

namespace Brannock.Network.WebSocket;

/// <summary>Takes the lines of the channel protocol into the game's log.</summary>
public sealed class WebSocketLogger(string folder, LoggingTarget logTarget, int maxLogs, bool isRecordQueueMessage)
    : LogBase(folder, "webSocket", logTarget, maxLogs, isRecordQueueMessage), ILogger
{
    public void Log(LogLevel level, string source, string message)
    {
        LoggingLevel? known = level switch
        {
            LogLevel.Trace => LoggingLevel.Trace,
            LogLevel.Debug => LoggingLevel.Debug,
            LogLevel.Info => LoggingLevel.Info,
            LogLevel.Warn => LoggingLevel.Warning,
            LogLevel.Error => LoggingLevel.Error,
            _ => null,
        };
        // A level without a counterpart has become null above, and its line is dropped.
        if (known is { } given)
            Log(given, source, message);
    }
}
