/*
 * Chooses the step by which a notice's time advances; None schedules it once.
 */
namespace Engine;

public enum NoticeRepeat
{
    None,
    Minute,
    Hour,
    Day,
    Week,
    Month,
    Year,
}
