using System.Collections;
using R3;

namespace Engine;

/// <summary>A list that tells what is added and removed, inside the call that does it. Clearing it tells only the new count.</summary>
public sealed class ObservableList<T> : IReadOnlyList<T>
{
    private readonly SafeList<T> items = [];
    private readonly Subject<ListItem<T>> added = new();
    private readonly Subject<ListItem<T>> removed = new();
    private readonly Subject<int> countChanged = new();

    public int Count => items.Count;

    public Observable<ListItem<T>> Added => added;

    public Observable<ListItem<T>> Removed => removed;

    /// <summary>The new count after each change; a new subscriber hears nothing at first.</summary>
    public Observable<int> CountChanged => countChanged;

    public T this[int index] => items[index];

    public void Add(T item) => Insert(items.Count, item);

    public void Insert(int index, T item)
    {
        items.Insert(index, item);
        added.OnNext(new ListItem<T>(index, item));
        countChanged.OnNext(items.Count);
    }

    public bool Remove(T item)
    {
        var index = items.IndexOf(item);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        var item = items[index];
        items.RemoveAt(index);
        removed.OnNext(new ListItem<T>(index, item));
        countChanged.OnNext(items.Count);
    }

    public void Clear()
    {
        if (items.Count == 0)
            return;
        items.Clear();
        countChanged.OnNext(0);
    }

    public SafeList<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
