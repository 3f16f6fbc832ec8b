namespace Brannock.StateManagement;

/// <summary>Something that a state of the game, or its screens, should hear of. Records of more derive from it.</summary>
public class StateEventData(int eventType)
{
    public int EventType { get; set; } = eventType;
}
