using Engine;

namespace Brannock.Utility;

/// <summary>
/// Changes files behind the frame, one after another. What still waits gives way to the newest for the same file, and keeps its turn.
/// Whoever needs the files as they should be, or deletes them, calls <see cref="Finish"/> first.
/// </summary>
public static class SaveQueue
{
    private static readonly Lock gate = new();
    private static readonly OrderedDictionary<string, Action> waiting = [];
    private static readonly SemaphoreSlim added = new(0);
    private static readonly ManualResetEventSlim finished = new(true);

    /// <summary>A thread of its own, since a pool that is busy loading would keep the player's changes from the disk.</summary>
    static SaveQueue() => new Thread(WriteAll) { IsBackground = true, Name = "Saving" }.Start();

    /// <param name="path">The file.</param>
    /// <param name="change">Writes or deletes it on another thread, and must touch nothing that the main thread changes.</param>
    public static void Add(string path, Action change)
    {
        lock (gate)
        {
            waiting[path] = change;
            finished.Reset();
        }

        added.Release();
    }

    /// <summary>Returns when nothing waits any more.</summary>
    public static void Finish() => finished.Wait();

    private static void WriteAll()
    {
        while (true)
        {
            added.Wait();
            try
            {
                TakeNext()?.Invoke();
            }
            catch (Exception error)
            {
                Log.Error("[SaveQueue]", error);
            }

            lock (gate)
            {
                if (waiting.Count == 0)
                    finished.Set();
            }
        }
    }

    /// <summary>Nothing where a newer change has taken the place of an older one.</summary>
    private static Action? TakeNext()
    {
        lock (gate)
        {
            if (waiting.Count == 0)
                return null;
            var next = waiting.GetAt(0).Value;
            waiting.RemoveAt(0);
            return next;
        }
    }
}
