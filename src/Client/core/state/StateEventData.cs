namespace Brannock.StateManagement;

/// <summary>An event for the current state.</summary>
public class StateEventData(int eventType)
{
    public int EventType { get; set; } = eventType;
}
