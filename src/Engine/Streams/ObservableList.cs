using System.Collections;
using R3;

namespace Engine;

/// <summary>A list that tells what is added and removed, inside the call that does it.</summary>
public sealed class ObservableList<T> : IReadOnlyList<T>
{
    private readonly SafeList<T> items = [];
    private readonly Subject<T> added = new();
    private readonly Subject<T> removed = new();
    private readonly Subject<int> countChanged = new();

    public int Count => items.Count;

    public Observable<T> Added => added;

    public Observable<T> Removed => removed;

    /// <summary>The new count after each change; a new subscriber hears nothing at first.</summary>
    public Observable<int> CountChanged => countChanged;

    public T this[int index] => items[index];

    public void Add(T item)
    {
        items.Add(item);
        added.OnNext(item);
        countChanged.OnNext(items.Count);
    }

    public void Remove(T item)
    {
        if (!items.Remove(item))
            return;
        removed.OnNext(item);
        countChanged.OnNext(items.Count);
    }

    public SafeList<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
