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
    private static Task writing = Task.CompletedTask;
    private static bool isWriting;

    /// <param name="path">The file.</param>
    /// <param name="change">Writes or deletes it on another thread, and must touch nothing that the main thread changes.</param>
    public static void Add(string path, Action change)
    {
        lock (gate)
        {
            waiting[path] = change;
            if (isWriting)
                return;
            isWriting = true;

            // On a thread of its own: a pool that is busy loading would keep the player's changes from the disk.
            writing = Task.Factory.StartNew(WriteAll, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
    }

    /// <summary>Returns when nothing waits any more.</summary>
    public static void Finish()
    {
        Task last;
        lock (gate)
            last = writing;
        last.Wait();
    }

    private static void WriteAll()
    {
        while (TakeNext() is { } change)
        {
            try
            {
                change();
            }
            catch (Exception error)
            {
                Log.Error("[SaveQueue]", error);
            }
        }
    }

    private static Action? TakeNext()
    {
        lock (gate)
        {
            isWriting = waiting.Count > 0;
            if (!isWriting)
                return null;
            var next = waiting.GetAt(0).Value;
            waiting.RemoveAt(0);
            return next;
        }
    }
}
