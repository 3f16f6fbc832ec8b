/// <summary>The rows of a chat by the timestamps of their events.</summary>
public sealed class ChatObjectBuffer
{
    /// <summary>
    /// The list sorts ascending by timestamp, so index 0 is the oldest row and the last index the
    /// newest, with one row per timestamp.
    /// </summary>
    private readonly SortedList<long, ChatEventObject> rows = [];

    public IReadOnlyDictionary<long, ChatEventObject> AllBuffer => rows;

    public bool HasBuffer => rows.Count > 0;

    public KeyValuePair<long, ChatEventObject> First => At(0);

    public KeyValuePair<long, ChatEventObject> Last => At(rows.Count - 1);

    public bool Contains(long key) => rows.ContainsKey(key);

    /// <summary>
    /// Throws when a row with that timestamp is already held; SafeAdd keeps the held row instead
    /// and ignores the new one.
    /// </summary>
    public void Add(ChatEventObject row) => rows.Add(row.TimeStamp, row);

    public void SafeAdd(ChatEventObject row) => rows.TryAdd(row.TimeStamp, row);

    public void Remove(ChatEventObject row) => Remove(KeyValuePair.Create(row.TimeStamp, row));

    public void RemoveFirst() => Remove(First);

    public void RemoveLast() => Remove(Last);

    public void RemoveAll()
    {
        // Going from the end spares the sorted list from shifting the remaining entries at each
        // removal.
        while (HasBuffer)
            RemoveLast();
    }

    /// <summary>
    /// The matches are copied first, because removing from the list while it is being enumerated
    /// would throw.
    /// </summary>
    public void RemoveNullObjects() => rows.Where(entry => entry.Value.IsDestroyed).ToList().ForEach(Remove);

    /// <summary>
    /// Throws on an empty buffer, so callers of First and Last check HasBuffer beforehand.
    /// </summary>
    private KeyValuePair<long, ChatEventObject> At(int index) => new(rows.GetKeyAtIndex(index), rows.GetValueAtIndex(index));

    private void Remove(KeyValuePair<long, ChatEventObject> entry)
    {
        entry.Value.SceneObject.Destroy();
        rows.Remove(entry.Key);
    }
}
