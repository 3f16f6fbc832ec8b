namespace Brannock.StateManagement;

/// <summary>Makes the states of a machine by their names.</summary>
public interface IStateHandler<T>
    where T : class, IStateBase
{
    /// <summary>Asked before the old state ends; where the new one does not exist, the old one stays.</summary>
    bool HasState(string stateName) => true;

    /// <summary>Answers null when there is no state of the name.</summary>
    T? CreateState(string stateName);

    /// <summary>The scene that a state needs; null or empty when any will do.</summary>
    string? GetDefaultScene(string stateName);

    void DestroyState(T state);
}
