namespace Engine;

/// <summary>Calls back after some time, once or again and again, until it is disposed of or its owner is gone.</summary>
public sealed class Timer : IDisposable
{
    /// <summary>Whether it will still call back.</summary>
    public bool IsRunning { get; private set; }

    /// <param name="seconds">The time to wait; 0 means the next frame.</param>
    /// <param name="action">What is to be done.</param>
    /// <param name="owner">The timer ends silently with it; a free timer has none.</param>
    /// <param name="realTime">Whether it runs on while game time stands still.</param>
    public static Timer After(double seconds, Action action, Component? owner = null, bool realTime = false) => throw new NotImplementedException();

    /// <summary>Calls back every so many seconds, for the first time after that long. See <see cref="After"/>.</summary>
    public static Timer Every(double seconds, Action action, Component? owner = null, bool realTime = false) => throw new NotImplementedException();

    public void Dispose() => IsRunning = false;
}
