using R3;

namespace Engine;

/// <summary>The face of an <see cref="ObservableValue{T}"/> for those who may only read and follow it.</summary>
public abstract class ReadOnlyValue<T> : Observable<T>
{
    public T Value => Current;

    protected abstract T Current { get; }
}
