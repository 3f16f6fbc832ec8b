namespace Brannock.Relay;

/// <summary>Does things later. Both calls may come from any thread, and neither runs an action itself.</summary>
public interface IDelayedExecutor
{
    uint Execute(Action action, TimeSpan delay);

    /// <summary>The action never begins after this call. An id that is not known any more is ignored.</summary>
    void Cancel(uint id);
}
