/*
 * Lets code that needs an ILogger run without any output.
 */
using Brannock.Relay;

/// <summary>Drops every line.</summary>
public sealed class EmptyLogger : ILogger
{
    public void Log(LogLevel level, string source, string message)
    {
    }
}
