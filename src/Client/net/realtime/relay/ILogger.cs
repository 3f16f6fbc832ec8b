namespace Brannock.Relay;

/// <summary>Takes the lines of the channel protocol, from any thread; it must not call back.</summary>
public interface ILogger
{
    void Log(LogLevel level, string source, string message);
}
