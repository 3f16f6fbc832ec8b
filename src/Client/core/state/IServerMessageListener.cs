namespace Brannock.StateManagement;

/// <summary>Takes events that others pass on.</summary>
public interface IServerMessageListener
{
    bool CanReceiveEvents { get; }

    void ReceiveEvent(StateEventData eventData);
}
