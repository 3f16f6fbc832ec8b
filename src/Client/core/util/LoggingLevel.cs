/*
 * Numbers log levels by rising severity, so Warning > Info holds.
 */
namespace Brannock.Utility;

public enum LoggingLevel
{
    Trace = 0,
    Debug = 1,
    Info = 2,
    Warning = 3,
    Error = 4,
}
