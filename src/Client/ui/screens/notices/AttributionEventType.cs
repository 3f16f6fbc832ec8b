/*
 * Chooses what AttributionManager sends: DUMMY goes out as "event_dummy", while NONE sends nothing
 * and keeps the collected parameters.
 */
namespace Brannock.Module.Analytics;

public enum AttributionEventType
{
    NONE = 0,
    DUMMY = 1,
}
