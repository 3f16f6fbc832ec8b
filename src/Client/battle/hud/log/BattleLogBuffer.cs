/*
 * Keeps rows sorted by their line's Index, whatever the order of adding, so the two ends are the
 * oldest and newest rows. Removing a row here also destroys its scene object.
 */
namespace Game.Battle;

/// <summary>The rows that have been made for lines of the log, in the order of the lines.</summary>
public sealed class BattleLogBuffer
{
    private readonly SortedList<long, BattleLogObject> rows = [];

    public bool HasBuffer => rows.Count > 0;

    /// <summary>
    /// Needs HasBuffer to be true, as does Last; an empty list throws.
    /// </summary>
    public BattleLogObject First => rows.GetValueAtIndex(0);

    public BattleLogObject Last => rows.GetValueAtIndex(rows.Count - 1);

    public IReadOnlyDictionary<long, BattleLogObject> AllBuffer => rows;

    public bool Contains(long index) => rows.ContainsKey(index);

    public void Add(BattleLogObject row) => rows.Add(row.Index, row);

    /// <summary>
    /// Keeps the existing row on a duplicate index, where Add throws.
    /// </summary>
    public void SafeAdd(BattleLogObject row) => rows.TryAdd(row.Index, row);

    public void RemoveFirst() => Remove(First);

    public void RemoveLast() => Remove(Last);

    /// <summary>
    /// Iterates over a copy, because Remove changes the list.
    /// </summary>
    public void RemoveAll() => rows.Values.ToList().ForEach(Remove);

    public void RemoveNullObjects() => rows.Values.Where(row => row.IsDestroyed).ToList().ForEach(Remove);

    private void Remove(BattleLogObject row)
    {
        rows.Remove(row.Index);
        row.SceneObject.Destroy();
    }
}
