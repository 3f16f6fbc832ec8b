/*
 * Names the ways SwipeGesture accepts and reports.
 */
namespace Engine;

public enum SwipeDirection
{
    Left,
    Right,
    Down,
    Up,
    /// <summary>
    /// As a filter it skips the direction check.
    /// </summary>
    Any,
}
