using System.Collections;

namespace Engine;

/// <summary>
/// A list that may be changed while it is being walked: a walk sees the items as they were when it began.
/// Walking copies nothing; the first change during or after a walk copies the array once.
/// </summary>
public sealed class SafeList<T> : IReadOnlyList<T>
{
    private T[] items = [];
    private bool shared;

    public int Count { get; private set; }

    public T this[int index]
    {
        get
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
            return items[index];
        }
    }

    /// <summary>The items for a loop that surely changes nothing.</summary>
    internal ReadOnlySpan<T> Span => items.AsSpan(0, Count);

    public void Add(T item) => Insert(Count, item);

    public void Insert(int index, T item)
    {
        Own(Count + 1);
        Array.Copy(items, index, items, index + 1, Count - index);
        items[index] = item;
        Count++;
    }

    /// <summary>Takes out the last item that equals the given one.</summary>
    public bool Remove(T item)
    {
        var index = Count == 0 ? -1 : Array.LastIndexOf(items, item, Count - 1, Count);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        Own(Count);
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
        items[Count] = default!;
    }

    public void Clear()
    {
        items = [];
        shared = false;
        Count = 0;
    }

    public int IndexOf(T item) => Array.IndexOf(items, item, 0, Count);

    public Enumerator GetEnumerator()
    {
        shared = true;
        return new Enumerator(items, Count);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void Own(int capacity)
    {
        if (!shared && capacity <= items.Length)
            return;
        var grown = new T[capacity <= items.Length ? items.Length : Math.Max(4, capacity * 2)];
        Array.Copy(items, grown, Count);
        items = grown;
        shared = false;
    }

    public struct Enumerator(T[] items, int count) : IEnumerator<T>
    {
        private int index = -1;

        public readonly T Current => items[index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++index < count;

        public void Reset() => index = -1;

        public readonly void Dispose()
        {
        }
    }
}
