namespace Engine;

/// <summary>
/// Listeners of one occasion, called in the order of adding. Adding, removing and clearing from inside a call is safe and counts from the next raise.
/// Calls written in a template come first and stay when code clears its own listeners.
/// </summary>
public sealed class EventList : EventListBase
{
    private readonly SafeList<Action> listeners = [];

    public int Count => listeners.Count + (Calls?.Count ?? 0);

    public void Add(Action listener) => listeners.Add(listener);

    public bool Remove(Action listener) => listeners.Remove(listener);

    public void Clear() => listeners.Clear();

    public void Raise()
    {
        BoundCall.InvokeAll(Calls, null);
        if (listeners.Count == 0)
            return;
        foreach (var listener in listeners)
            listener();
    }
}

/// <inheritdoc cref="EventList"/>
public sealed class EventList<T> : EventListBase
{
    private readonly SafeList<Action<T>> listeners = [];

    public void Add(Action<T> listener) => listeners.Add(listener);

    public bool Remove(Action<T> listener) => listeners.Remove(listener);

    public void Clear() => listeners.Clear();

    public void Raise(T value)
    {
        if (Calls is { Count: > 0 })
            BoundCall.InvokeAll(Calls, value);
        if (listeners.Count == 0)
            return;
        foreach (var listener in listeners)
            listener(value);
    }
}
