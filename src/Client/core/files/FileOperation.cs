/*
 * Carries the outcome of a read from the worker thread to whoever waits. The worker calls Set once
 * with either data or an exception, while others poll IsDone or KeepWaiting; one lock guards all
 * three fields.
 */
using Engine;

namespace Brannock.Utility;

/// <summary>A file that is read on another thread; a task can wait for it.</summary>
public sealed class FileOperation<T>(string filePath, Action<FileOperation<T>>? callback) : IWait
    where T : class
{
    private readonly Lock threadLock = new();
    private T? data;
    private Exception? exception;
    private bool isDone;

    public string FilePath { get; set; } = filePath;

    public bool IsDone
    {
        get
        {
            lock (threadLock)
                return isDone;
        }
    }

    /// <summary>
    /// Also false while the read is still running, so check IsDone first.
    /// </summary>
    public bool IsError => GetException() is not null;

    public bool KeepWaiting => !IsDone;

    public T? GetData()
    {
        lock (threadLock)
            return data;
    }

    public Exception? GetException()
    {
        lock (threadLock)
            return exception;
    }

    public Action<FileOperation<T>>? GetCallback() => callback;

    public void Set(T? result, Exception? failure)
    {
        // All three change under one lock, so whoever sees isDone also finds the outcome.
        lock (threadLock)
        {
            data = result;
            exception = failure;
            isDone = true;
        }
    }
}
