/*
 * Outcome codes that HandleStatus reads from the result field; zero, the default value, is
 * success.
 */
namespace Requests;

public enum ServerResult
{
    Success = 0,
    SessionTimeout = 1,
    CommandNotMatch = 300,
    CardPlayMiss = 400,
    RoomSizeOver = 500,
    RoomNotFound = 501,
    UIdMismatch = 900,
}
