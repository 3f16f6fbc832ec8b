using Brannock.StateManagement;
using Requests;

namespace Game.Battle;

/// <summary>Carries a message into the next phase.</summary>
public sealed class PhaseStateData(ReceiveBaseData message) : StateData
{
    /// <summary>Null when the message is of another kind.</summary>
    public T? GetData<T>()
        where T : ReceiveBaseData
        => message as T;
}
