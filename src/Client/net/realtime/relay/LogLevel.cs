namespace Brannock.Relay;

public enum LogLevel
{
    Trace,
    Debug,
    Info,
    Warn,
    Error,
}
