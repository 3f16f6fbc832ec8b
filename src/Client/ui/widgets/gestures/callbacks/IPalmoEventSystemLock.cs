namespace Brannock.Gesture;

/// <summary>Lets gestures on its object keep the UI from hearing the same touch, or refuses them.</summary>
public interface IPalmoEventSystemLock
{
    /// <summary>True when a gesture must not go to this object now.</summary>
    bool ConditionFailGesture();
}
